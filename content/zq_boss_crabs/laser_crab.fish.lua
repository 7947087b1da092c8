-- A blue crab with a cannon on its back, whose beam sweeps the sea.

local crab = require "crab"
local figure = require "figure"
local fx = require "fx"
local ink = require "ink"
local lettering = require "lettering"
local show = require "show"
local cue = show.cue

local ID, LIGHT = 1594, "#35e0ff"
local SWEEP, SHOTS = { { 0, 0 }, { 0.7, 52 }, { 2.1, -52 }, { 2.9, 0 } }, { { 0.35, 26 }, { 0.75, 50 }, { 1.2, 20 }, { 1.6, -20 }, { 2.05, -50 }, { 2.5, -26 } }

local barrel = ink.both(ink.metal(ink.blob "20,-28! 46,-44! 40,-104! 30,-128! 28,-70!", ink.GOLD))
  .. ink.metal(ink.even "0,-112! 17,-112! 21,-20! 0,-20!", ink.SILVER, ink.fill("M-6 -106H6V-40H-6Z", LIGHT) .. ink.line("M0 -104V-42", ink.WHITE, 3))
  .. ink.all(3, function(i) return ink.cord(("M-21 %gq21 7 42 0"):format(-42 - i * 17), "#2a4ab8", 6) end)
  .. ink.glow(0, -122, 34, LIGHT) .. ink.gem(0, -121, 12, LIGHT) .. ink.metal(ink.even "0,-48 30,-40 44,-8! 0,-4", ink.STEEL) .. ink.jewel(0, -30, 8, LIGHT)

local puppet = crab.figure { shell = "#3a78f0", belly = "#dff2ff", tip = LIGHT, trim = ink.SILVER, iris = "#ff4a8a",
  marks = ink.both(ink.line("M30 -48L44 -14H82M44 -14L36 16", LIGHT, 2.6) .. ink.gem(60, 2, 4, LIGHT)),
  { name = "cannon", on = "body", at = { 0, -36 }, z = -0.5, art = barrel, sway = { 3 } },
  { name = "charge", on = "cannon", at = { 0, -121 }, z = 3, light = true, art = ink.glow(0, 0, 46, LIGHT), sway = { 0.3, channel = "grow", pace = 3 }, carries = fx.crackle(LIGHT, 30, 30) },
}

local function hit(shot)
  local time, angle = 2.9 + shot[1], math.rad(shot[2])
  return { cue.custom(time, "score"), cue.sound(time, "perform_bomb_A"), cue.shake(time, 0.4, 2),
    cue.effect(time, fx.goldBurst(380), { at = { -500 * math.sin(angle), 380 * math.cos(angle) - 50 } }) }
end

local function gameplay()
  local muzzle = { at = { 0, 172, -0.5 }, active = false }
  return show.scripted { colour = LIGHT, veil = "#04123a",
    cast = { node "gunner" { figure.actor("crab", ID, puppet, { "cheer", "swim0" }, { scale = { 1.1, 1.1 } }),
      with(fx.gather(LIGHT, 260), merge(muzzle, { name = "charge" })), with(fx.beam(LIGHT, 1300, 90), merge(muzzle, { rotation = 90 })) } },
    { "all", 8, cue.play(0, "gunner/crab", "cheer"), cue.animate(0, "gunner", "scale", { { 0, 0, 0, 1 }, { 0.5, 1, 1, 1 } }, "OutBack"), cue.sound(0, "show_gong"),
      cue.effect(0, fx.burst(LIGHT, 700), { behind = true }), cue.effect(0.3, fx.stamp("laser_crab_title", 460), { at = { 0, -190 } }),
      cue.move(1.4, "gunner", { { 0, 0, 0 }, { 0.5, 0, -50 } }), cue.play(1.6, "gunner/crab", "swim0"), cue.effect(1.6, fx.runes(LIGHT, 560), { at = { 0, -30 }, behind = true, seconds = 4.4 }),
      cue.show(1.7, "gunner/charge", 1.2), cue.sound(1.7, "show_charge"),
      cue.show(2.9, "gunner/beam", 2.9), cue.sound(2.9, "crab_laser"), cue.animate(2.9, "gunner", "rotation.z", SWEEP), each(SHOTS, hit),
      cue.play(5.9, "gunner/crab", "cheer"), cue.custom(6, "score"), cue.sound(6, "show_boom"), cue.shake(6, 0.8, 4), cue.effect(6, fx.goldBurst(900), { at = { 0, 80 }, behind = true }),
      cue.effect(6, fx.coinRain(), { seconds = 1.8 }), cue.animate(7.4, "gunner", "scale", { { 0, 1, 1, 1 }, { 0.35, 0, 0, 1 } }, "InBack"), cue.finish(7.9) },
  }
end

return crab.fish {
  id = ID, name = "激光蟹", about = "背上架着一门激光炮。捕获后蓄满能量，一道光束横扫海底。",
  score = 100, maxScore = 400, row = { IsUIFish = true }, figure = puppet,
  files = function() return { ["1594_GamePlay.prefab"] = gameplay(), ["laser_crab_title.svg"] = lettering.word("激光横扫", 100, "blue") } end,
}
