-- A leopard of shadow, which crosses the room on its own ways. At its death it darts from side to side, a blast to a leap.

local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local show = require "show"
local tracks = require "tracks"
local cue = show.cue

local ID, SHADOW, EYES = 1581, "#a04aff", "#ffe14a"

local CROUCHED = { whole = { x = -34, y = 16, stretch = -0.14 }, body = { turn = 6 }, head = -10, headJaw = 20, fore = 30, farFore = 24, hind = 30, farHind = 24 }
local FLYING = { whole = { x = 30, y = -20 }, fore = -78, foreShin = -14, farFore = -62, farForeShin = -14, hind = 72, hindShin = 20, farHind = 58, farHindShin = 20, head = 8, headJaw = 34, tail = -30 }

local puppet = creatures.beast { skin = "#4a3a7c", belly = "#b79cf0", head = "cat", marks = "spots", markColour = "#1a1238", iris = EYES,
  motions = { pounce = { seconds = 1.2, rig.poses { { 0, CROUCHED }, { 0.22, CROUCHED }, { 0.34, FLYING }, { 0.78, FLYING }, { 1, CROUCHED } } } },
  { name = "smoulder", on = "body", at = { -4, -8 }, z = -6, light = true, art = ink.glow(0, 0, 150, SHADOW, 0.7), sway = { 0.1, channel = "grow" } },
  { name = "tailFire", on = "tail", at = { -60, -54 }, z = 1, art = ink.flame(56, 30, SHADOW), sway = { 14, pace = 3 } },
  gear.wisps(SHADOW, { { -104, -70 }, { -30, -96 }, { 40, -104 } }),
}

-- It leaps across in the direction `side`, and hangs over the middle of its way, where it claws.
local function leap(name, side, height, sign)
  local from, to = -side * 800, side * 800
  local function claws(turn, y) return with(fx.slash(SHADOW, 640), { at = { 0, y }, rotation = turn, scale = { side, 1 } }) end
  return { name, 2, cue.sound(0, "leopard_growl"), cue.animate(0, "cat", "scale", { { 0, side * 1.9, 1.9, 1 }, { 0.05, side * 1.9, 1.9, 1 } }), cue.play(0, "cat", "pounce", 0.62),
    cue.move(0, "cat", { { 0, from, height - 60 }, { 0.3, from + side * 120, height - 60 }, { 0.62, -side * 60, height + 60 }, { 1.5, side * 130, height + 50 }, { 1.95, to, height - 40 } }, "Linear"),
    cue.effect(0.1, fx.stamp(sign, 250), { at = { -side * 260, 215 }, seconds = 1.3, behind = true }), cue.sound(0.3, "show_whoosh"),
    cue.effect(0.55, fx.group("claws", { claws(-30, 70), claws(-34, 0), claws(-38, -70) }), { at = { 0, height } }), cue.blast(0.6), cue.sound(0.6, "leopard_claw"), cue.shake(0.6, 0.6, 3.4),
    cue.effect(0.65, fx.explosion(420), { at = { side * 180, height - 40 } }), cue.effect(0.7, fx.goldBurst(460), { at = { -side * 330, -height } }), cue.effect(0.85, fx.goldBurst(520), { at = { side * 420, height * 0.4 } }) }
end

local function timeline()
  return show.timeline { veil = "#0e0626",
    cast = { figure.actor("cat", ID, puppet, { "pounce", "standby0", "strike" }, { at = { -900, 0 } }), with(fx.glitter(SHADOW, 1280, 700, 14), { at = { 0, 0 } }) },
    leap("Loop1", 1, 16, "leopard_shadow"), leap("Loop2", -1, -60, "leopard_strike"),
    { "end", 4.8, cue.play(0, "cat", "standby0"), cue.animate(0, "cat", "scale", { { 0, 0.4, 0.4, 1 }, { 0.5, 1.5, 1.5, 1 }, { 1.2, 1.55, 1.55, 1 }, { 1.5, 1.9, 1.9, 1 }, { 3.9, 1.75, 1.75, 1 }, { 4.3, 0.2, 0.2, 1 } }, "OutQuad"),
      cue.move(0, "cat", { { 0, -60, -20 }, { 4.4, -60, -20 } }), cue.sound(0, "show_gong"), cue.sound(0.2, "leopard_growl"), cue.effect(0, fx.smoke("#3a1a6a", 420), { behind = true }),
      cue.effect(0.1, fx.sunburst(SHADOW, 1300), { behind = true, seconds = 4.2 }), cue.effect(0.3, fx.gather(EYES, 520), { seconds = 1 }), cue.sound(0.3, "show_charge"),
      cue.play(1.2, "cat", "strike"), cue.last(1.4), cue.blast(1.5), cue.sound(1.5, "leopard_claw"), cue.sound(1.5, "show_boom"), cue.shake(1.5, 1, 5),
      each(3, function(i) return cue.effect(1.4 + i * 0.06, with(fx.slash(i == 2 and "#ffffff" or SHADOW, 1000), { rotation = i * 16 - 60 })) end),
      cue.effect(1.55, fx.explosion(620), { at = { 60, -40 }, behind = true }), each({ -1, 1 }, function(side) return cue.effect(1.65, fx.goldBurst(620), { at = { side * 440, -90 } }) end), cue.play(2.3, "cat", "standby0"), cue.effect(0.1, fx.stamp("leopard_title", 360), { at = { 385, 160 }, seconds = 1.5 }),
      cue.effect(1.8, fx.coinRain(70), { seconds = 2.4 }), cue.sound(2, "show_coins"), cue.sound(2.8, "show_coins"), cue.animate(4.3, "veil", "alpha", { { 0, 1 }, { 0.4, 0 } }), cue.finish(4.75) },
  }
end

local function growl(seconds, low) return { length = seconds + 0.2, notes = { { 0, ("synth %g sawtooth %d/%d lowpass 700 tremolo 27 80 fade q 0.1 %g %g"):format(seconds, low * 2, low, seconds, seconds * 0.5), 0.4 },
  { 0, ("synth %g pinknoise bandpass 500 300 tremolo 27 70 fade q 0.1 %g %g"):format(seconds, seconds, seconds * 0.5), 0.3 } } } end

return figure.fish {
  id = ID, name = "暗影豹", about = "燃着紫焰的暗影猎手。捕获后左右飞扑，利爪每一次落下都撕出金币。",
  score = 180, maxScore = 1000, row = { IsPerformFish = true, LocalTrackFish = true, NeedChangeBgm = 1 },
  rooms = { 26 }, comes = "sent", announced = "banner",
  -- Two of its ways, of 19 seconds each, and its pauses. Only the length counts.
  tracks = { { { tracks.line(0, 0, 0, 1), speed = 1 / 46 } } },
  figure = puppet, size = 1.1, largest = 2.6, turnsAround = true,
  clips = { "swim0", "dead0", attack2 = "strike", idle = "standby0" },
  files = function()
    return {
      ["eff_dead_1581_timeline.prefab"] = timeline(),
      ["leopard_title.svg"] = lettering.word("暗影绝杀", 100, "violet"), ["leopard_shadow.svg"] = lettering.word("暗影", 100, "violet"), ["leopard_strike.svg"] = lettering.word("突袭", 100, "violet"),
      ["1581_standby.ogg.sound"] = growl(1.5, 52), ["leopard_growl.ogg.sound"] = growl(0.7, 70),
      ["leopard_claw.ogg.sound"] = { length = 0.9, notes = each(3, function(i) return { i * 0.05, "synth 0.3 whitenoise highpass 1800 fade q 0.01 0.3 0.26", 0.3 } end) },
    }
  end,
}
