-- The sea god with his trident. He strikes three times, calls a dragon of water as often as the win has blasts, and ends
-- it with a flood.

local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local person = require "person"
local rig = require "rig"
local show = require "show"
local tracks = require "tracks"
local cue = show.cue

local ID, WATER, DEEP = 161, "#35c8ff", "#1a6ae0"

local HIGH = { armR = -118, forearmR = 10, heldR = 124, armL = -70, body = 8, head = 6, whole = { y = -60, grow = 0.1 } }
local DOWN = { armR = 40, forearmR = 70, heldR = -108, armL = -20, body = -10, whole = { y = 16, grow = 0.2 } }

local god = person { dress = "bare", lower = "fishtail", skin = "#8fe0e8", under = "#1f8ae0", cloth = DEEP, sash = "#ffc533", accent = WATER, bulk = 1.16, right = gear.trident(),
  head = { hair = "long", hairColour = "#e8fbff", hat = "crown", beard = "long", brows = "bushy", eyes = "glowing", iris = "#7ff0ff", mouth = "none" },
  gear.waves "#2a9cf0", gear.halo("rays", WATER), gear.ribbon "#5fd8ff", gear.aura "#1a70e0",
  motions = {
    smite = { seconds = 1.6, rig.poses { { 0, {} }, { 0.4, HIGH }, { 0.55, DOWN }, { 0.78, DOWN }, { 1, {} } } },
    call = { seconds = 2.2, rig.tremble(1.5), rig.hold({ armR = -90, heldR = 90, armL = -90, head = -8, whole = { y = -4, grow = 0.06 }, halo = { grow = 0.3 }, aura = { grow = 0.5 } }, 0.2, 0.75) },
    flood = { seconds = 4, rig.poses { { 0, {} }, { 0.28, merge(HIGH, { whole = { y = -20, grow = 0.1 } }) }, { 0.4, merge(DOWN, { whole = { y = 58, grow = 0.25 } }) }, { 0.85, merge(DOWN, { whole = { y = 54, grow = 0.24 } }) }, { 1, { whole = { grow = 0.1 } } } } },
  },
}

local serpent = creatures.dragon { skin = "#5fd0ff", belly = "#e4fbff", mane = "#ffffff", horn = "#bff4ff", iris = "#ffe14a" }

local function strike(time, x, y)
  return { cue.play(time, "god", "smite"), cue.blast(time + 0.9), cue.shake(time + 0.9, 0.7, 3.6), cue.effect(time + 0.85, fx.lightning(WATER, 680), { at = { x, y - 60 } }),
    cue.effect(time + 0.9, fx.splash(WATER, 560), { at = { x, y } }), cue.effect(time + 1, fx.goldBurst(520), { at = { x, y + 40 } }), cue.effect(time + 1.1, fx.splash(WATER, 420), { at = { -x, -y * 0.6 } }) }
end

local function timeline()
  return show.timeline { veil = "#03163c", order = { "Appear", "Loop" },
    cast = { with(fx.runes(WATER, 760), { at = { 0, 40 } }), figure.actor("dragon", "water_dragon", serpent, { "swim0", "strike" }, { at = { -1100, 0 } }),
      figure.actor("god", ID, god, { "appear0", "smite", "call", "flood", "leave0" }, { at = { 0, 34 }, scale = { 0.94, 0.94 } }), fx.bubbles(1240, 640) },
    { "Appear", 6.6, cue.start(0), cue.play(0, "god", "appear0"), cue.sound(0, "show_gong"), cue.effect(0.1, fx.splash(WATER, 900), { at = { 0, -120 }, behind = true }), cue.animate(0, "dragon", "scale", { { 0, 1.5, 1.5, 1 }, { 0.1, 1.5, 1.5, 1 } }),
      strike(1.2, 400, -90), strike(2.9, -400, 110), strike(4.6, 420, 130) },
    { "Loop", 2.4, cue.play(0, "god", "call"), cue.play(0, "dragon", "swim0"), cue.sound(0, "show_whoosh"),
      cue.move(0, "dragon", { { 0, -1000, -200 }, { 0.8, -260, 60 }, { 1.5, 420, 120 }, { 2.3, 1150, -60 } }, "Linear"), cue.animate(0, "dragon", "rotation.z", { { 0, 24 }, { 0.9, 8 }, { 1.6, -8 }, { 2.3, -22 } }),
      cue.event(1, "TimeLineFishPerformLoopEvent"), cue.shake(1, 0.8, 3), cue.effect(1, fx.splash(WATER, 620), { at = { -340, -60 } }), cue.effect(1.1, fx.goldBurst(600), { at = { 60, 120 } }),
      cue.effect(1.3, fx.splash(WATER, 620), { at = { 420, -80 } }), cue.effect(1.4, fx.goldBurst(480), { at = { -420, 160 } }) },
    { "end", 5.4, cue.event(0, "TimeLineFishLastPerformStartEvent"), cue.play(0, "god", "flood"), cue.effect(0, fx.gather(WATER, 600), { seconds = 1.4 }), cue.sway(0.05, { { 0, 0, 0 }, { 0.4, -34, 8 }, { 0.85, 34, -8 }, { 1.25, 0, 0 } }), cue.effect(0.2, fx.sunburst(WATER, 1400), { behind = true, seconds = 4.6 }), cue.pace(1.3, 0.3, 0.5),
      cue.last(1.4), cue.blast(1.55), cue.shake(1.55, 1.2, 5), each(5, function(i) return cue.effect(1.5 + math.abs(i - 3) * 0.14, fx.splash(i % 2 == 0 and "#ffffff" or WATER, 900), { at = { i * 230 - 690, -130 } }) end),
      cue.effect(1.6, fx.goldBurst(1000), { at = { 0, 60 } }), cue.effect(1.8, fx.coinRain(90), { seconds = 2.8 }), cue.sound(2, "show_coins"), cue.sound(2.8, "show_coins"),
      cue.play(4, "god", "leave0"), cue.animate(4.3, "seal", "alpha", { { 0, 1 }, { 0.6, 0 } }), cue.animate(4.8, "veil", "alpha", { { 0, 1 }, { 0.5, 0 } }), cue.finish(5.35) },
  }
end

local function surge(seconds, from, to, loudness)
  return { length = seconds + 0.2, notes = { { 0, ("synth %g pinknoise highpass 200 lowpass 3000 fade q 0.05 %g %g"):format(seconds, seconds, seconds * 0.7), loudness or 0.5 },
    { 0, ("synth %g sine %d/%d fade t 0.004 %g %g"):format(seconds * 0.7, from, to, seconds * 0.7, seconds * 0.6), 0.3 } } }
end

return figure.fish {
  id = ID, name = "海神波塞冬", title = "海神之怒", about = "执掌三叉戟的海洋之主。捕获后三击惊涛，唤出水龙，最后一道洪流卷来满海金币。",
  score = 240, maxScore = 1800, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 },
  rooms = { 6 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 1.5, -4, -2, 4, 2.5, 11, -1 }, speed = 0.62 } }, { { tracks.bezier { 11, -1.5, 4, 2, -4, -2.5, -11, 1 }, speed = 0.62 } } },
  figure = god, size = 1.05, largest = 2, effects = with(fx.bubbles(220, 160), { name = "eff_fish", at = { 0, -40, -0.4 } }),
  files = function()
    return {
      ["eff_dead_161_timeline.prefab"] = timeline(), ["ZQ_ui_161.prefab"] = figure.frame(WATER), ["figure_water_dragon.atlas"] = rig.atlas(serpent, 1.8),
      ["161_start.ogg.sound"] = surge(1.6, 90, 220), ["161_loop.ogg.sound"] = surge(4.6, 70, 60, 0.3), ["161_last.ogg.sound"] = surge(3, 220, 50, 0.7),
      ["161_1.ogg.sound"] = surge(1.1, 300, 60), ["161_2.ogg.sound"] = surge(1.2, 340, 60), ["161_3.ogg.sound"] = surge(1.4, 380, 60), ["161_4.ogg.sound"] = surge(1, 260, 80),
      ["sound_monster_hurt_161N.ogg.sound"] = { length = 0.9, effects = "reverb 30", notes = { { 0, "synth 0.8 sawtooth 130/85 lowpass 700 tremolo 13 60 fade q 0.05 0.8 0.5", 0.4 } } },
    }
  end,
}
