-- The lucky serpent, which guards a hoard. It snaps at both sides of the room, and at last spits out what it has swallowed.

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

local ID, LUCK, JADE = 1580, "#ffd24a", "#2fc98a"

local charm = ink.cord("M0 0V18", ink.RUBY, 3) .. ink.solid(ink.even "0,16! 22,38! 0,62!", ink.RUBY, ink.line("M0 20L17 38L0 57L-17 38Z", ink.GOLD, 3)) .. ink.text(0, 38, 22, "福", ink.GOLD) .. ink.at(0, 60, 180, ink.fan(3, ink.solid(ink.tongue(26, 8), ink.RUBY), -18, 18))

local serpent = creatures.dragon { head = "snake", skin = JADE, belly = "#ffe9a0", iris = "#ff5a3a",
  { name = "crown", on = "head", at = { 8, -24 }, turn = -8, z = 5, art = ink.metal(ink.even "0,-44! 7,-20! 18,-34! 24,4! 0,8", ink.GOLD) .. ink.gem(0, -6, 6, ink.RUBY) .. ink.gem(0, -42, 4, "#35e0ff") },
  { name = "charm", on = "coil4", at = { 0, 16 }, z = 5, art = charm, sway = { 12, pace = 2 } },
  each({ 9, 15, 21 }, function(i) return { name = "ingot" .. i, on = "coil" .. i, at = { 0, -14 }, z = 3, scale = 0.85, art = gear.ingot(), sway = { 3, channel = "y", pace = 3, phase = i / 10 } } end),
  { name = "shine", on = "coil12", z = -6, light = true, art = ink.glow(0, 0, 190, LUCK, 0.5), sway = { 0.1, channel = "grow" } },
}

local function snap(name, side, height, sign)
  return { name, 2.2, cue.play(0, "serpent", "swim0"), cue.sound(0, "serpent_hiss"), cue.sound(0.2, "show_whoosh"), cue.animate(0, "serpent", "scale", { { 0, side * 1.7, 1.7, 1 }, { 0.05, side * 1.7, 1.7, 1 } }),
    cue.animate(0, "serpent", "rotation.z", { { 0, side * 10 }, { 2.1, -side * 10 } }), cue.move(0, "serpent", { { 0, -side * 1150, height - 40 }, { 0.75, -side * 60, height + 40 }, { 1.15, side * 40, height + 30 }, { 2.1, side * 1250, height - 80 } }),
    cue.play(0.65, "serpent", "strike"), cue.effect(0.1, fx.stamp(sign, 260), { at = { -side * 250, 215 }, seconds = 1.4 }), cue.blast(1), cue.sound(1, "serpent_bite"), cue.shake(1, 0.6, 3),
    cue.effect(0.95, fx.burst(JADE, 620), { at = { side * 380, height } }), cue.effect(1, fx.goldBurst(620), { at = { side * 380, height } }), cue.effect(1.15, fx.goldBurst(460), { at = { -side * 330, -height } }), cue.effect(1.25, fx.coins(40, 420), { at = { 0, 0 } }) }
end

local function spit(time, size, at, last)
  return { last and cue.last(time - 0.1), cue.play(time - 0.5, "serpent", "strike"), cue.sound(time - 0.5, "serpent_hiss"), cue.blast(time), cue.sound(time, "show_boom"), cue.shake(time, 0.9, size / 190),
    cue.effect(time, with(fx.beam(LUCK, 900, size / 9), { rotation = -8 }), { at = { 210, 30 }, seconds = 0.7 }), cue.effect(time, fx.explosion(size * 0.7), { at = at }), cue.effect(time + 0.1, fx.goldBurst(size), { at = at }) }
end

local function timeline()
  return show.timeline { veil = "#06281a",
    cast = { figure.actor("serpent", ID, serpent, { "swim0", "strike", "standby0" }, { at = { -1300, 0 } }), fx.glitter(LUCK, 1240, 660, 16) },
    snap("loop1", 1, 70, "serpent_wealth"), snap("loop2", -1, -70, "serpent_luck"),
    { "end", 6.4, cue.play(0, "serpent", "standby0"), cue.animate(0, "serpent", "rotation.z", { { 0, 0 }, { 0.1, 0 } }), cue.animate(0, "serpent", "scale", { { 0, 1.2, 1.2, 1 }, { 0.6, 1.9, 1.9, 1 }, { 2.6, 2.1, 2.1, 1 }, { 5.4, 2.1, 2.1, 1 }, { 5.9, 0.2, 0.2, 1 } }),
      cue.move(0, "serpent", { { 0, -1000, 20 }, { 0.8, -120, 30 }, { 5.8, -100, 20 } }, "OutCubic"), cue.sound(0, "show_gong"), cue.effect(0.4, fx.sunburst(LUCK, 1400), { behind = true, seconds = 5.4 }),
      cue.effect(1.6, fx.gather(LUCK, 420), { at = { 200, 30 }, seconds = 0.9 }), cue.sound(1.6, "show_charge"), spit(2.6, 700, { 420, -60 }),
      cue.effect(3.1, fx.gather(LUCK, 560), { at = { 200, 30 }, seconds = 1 }), cue.sound(3.1, "show_charge"), spit(4.2, 1000, { 340, 20 }, true), cue.effect(4.4, fx.coinRain(90), { seconds = 1.8 }), cue.sound(4.5, "show_coins"), cue.sound(5.2, "show_coins"),
      cue.effect(1.4, fx.stamp("serpent_title", 480), { at = { 0, 215 }, seconds = 1.3 }), -- between the coins of two blasts
      cue.animate(5.9, "veil", "alpha", { { 0, 1 }, { 0.4, 0 } }), cue.finish(6.35) },
  }
end

return figure.fish {
  id = ID, name = "幸运蟒兽", about = "守着聚宝窟的碧玉灵蟒。捕获后左右扑咬，最后吐出吞下的满腹黄金。",
  score = 200, maxScore = 1300, row = { IsPerformFish = true, LocalTrackFish = true, NeedChangeBgm = 1 },
  rooms = { 29 }, comes = "sent", announced = "banner", tracks = { { { tracks.line(0, 0, 0, 1), speed = 1 / 47 } } }, -- two of its ways, and its pauses
  figure = serpent, size = 0.95, largest = 1.9, turnsAround = true, clips = { "swim0", "dead0", ["special idle"] = "standby0" },
  files = function()
    return {
      ["eff_dead_1580_timeline.prefab"] = timeline(), ["serpent_title.svg"] = lettering.word("福蟒献宝", 100, "green"), ["serpent_luck.svg"] = lettering.word("纳福", 100, "green"), ["serpent_wealth.svg"] = lettering.word("招财", 100, "orange"),
      ["1580_standby.ogg.sound"] = { length = 2, notes = merge({ { 0, "synth 1.6 whitenoise highpass 3500 tremolo 21 40 fade q 0.2 1.6 0.8", 0.16 } }, each({ "G6", "C7", "E7", "G7" }, function(pitch, i) return { i * 0.12, ("synth 0.5 sine %s fade l 0.002 0.5 0.48"):format(pitch), 0.12 } end)) },
      ["serpent_hiss.ogg.sound"] = { length = 0.9, notes = { { 0, "synth 0.8 whitenoise highpass 3000 fade q 0.1 0.8 0.5", 0.25 } } },
      ["serpent_bite.ogg.sound"] = { length = 0.6, notes = { { 0, "synth 0.12 whitenoise lowpass 5000 fade l 0.001 0.12 0.11", 0.5 }, { 0, "synth 0.4 sine 260/60 fade t 0.003 0.4 0.38", 0.4 } } },
    }
  end,
}
