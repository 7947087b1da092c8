-- A red crab that carries a lit bomb, and goes off three times.

local crab = require "crab"
local figure = require "figure"
local fx = require "fx"
local ink = require "ink"
local show = require "show"
local cue = show.cue

local ID, CRAB = 1595, "2/crab"

local bomb = ink.cord("M14 -116Q18 -146 44 -140", "#d9b070", 5) .. ink.at(12, -112, 12, ink.metal("M-15 8V-9H15V8Z", ink.GOLD))
  .. ink.solid(ink.oval(0, -52, 60), "#3c3a5c", ink.spot(-26, -82, 17, 11, ink.WHITE, 0.5) .. ink.line("M-62 -34Q0 -6 62 -34", ink.GOLD, 7))
  .. ink.solid(ink.oval(0, -64, 24), "#ffd24a", ink.text(0, -65, 32, "爆", "#c21f2a"))

local puppet = crab.figure { shell = "#f0452e", belly = "#ffdfae", iris = "#ffb000",
  { name = "bomb", on = "body", at = { 0, -30 }, z = -0.5, art = bomb, sway = { 4, pace = 2 } },
  { name = "spark", on = "bomb", at = { 46, -140 }, z = 3, art = ink.glow(0, 0, 26, "#ff9a2a") .. ink.fan(7, ink.flame(20, 8, "#ffc533")), sway = { 0.3, channel = "grow", pace = 9 },
    carries = fx.particles("sparks", "streak", { palette = { "#ffffff", "#ffc533" }, loop = true, rate = 22, speed = { 60, 150 }, life = { 0.2, 0.35 }, size = { 10, 20 }, alignToMotion = true }) },
}

local function swell(time, seconds) return cue.animate(time, CRAB, "scale", { { 0, 1.15, 1.15, 1 }, { seconds, 1.55, 1.45, 1 }, { seconds + 0.1, 1.15, 1.15, 1 } }, "InQuad") end

local function blast(time, size, places)
  return { cue.blast(time), cue.sound(time, "show_boom"), cue.shake(time, 0.9, 4), cue.effect(time, fx.explosion(size)), cue.effect(time + 0.1, fx.goldBurst(size)),
    each(places, function(place, i) return cue.effect(time + 0.1 * i, fx.explosion(300), { at = place, behind = true }) end) }
end

local function timeline()
  return show.timeline { stage = "1595_dead", world = "1", veil = "#2a0608",
    cast = { node "2" { component "ShakeTransform" { _time = 0.6, _distance = 0.12 }, figure.actor("crab", ID, puppet, { "panic" }, { scale = { 0.8, 0.8 } }) } },
    { "Appear", 2.2, cue.start(0), cue.play(0, CRAB, "panic"), cue.sound(0, "crab_fuse"), cue.animate(0, CRAB, "scale", { { 0, 0.8, 0.8, 1 }, { 1.5, 1.15, 1.15, 1 } }),
      cue.sound(0.9, "show_gong"), cue.effect(0.9, fx.sunburst("#ff6a1a", 900), { behind = true }) },
    { "loopPerformClip", 2.2, cue.play(0, CRAB, "panic"), swell(0, 0.8), cue.event(0.1, "TimeLineShakeBombToExplodeEvent"), cue.sound(0, "crab_fuse"),
      cue.effect(0, fx.gather("#ff8a2a", 300), { seconds = 0.8 }), blast(0.8, 520, { { -380, 140 }, { 400, -110 } }) },
    { "finalPerformClip", 4.8, cue.play(0, CRAB, "panic"), swell(0, 0.7), cue.event(0.05, "TimeLineShakeBombToExplodeEvent"), blast(0.7, 600, { { 390, 150 }, { -400, -120 } }),
      swell(1.7, 1), cue.sound(1.6, "show_charge"), cue.effect(1.7, fx.gather("#ffd24a", 460), { seconds = 1 }), cue.pace(2.45, 0.45, 0.45), cue.last(2.6),
      blast(2.7, 900, { { -440, 180 }, { 450, 170 }, { -380, -190 }, { 400, -200 } }), cue.animate(2.75, "2", "alpha", { { 0, 1 }, { 0.1, 0 } }),
      cue.effect(2.9, fx.coinRain(70), { seconds = 2 }), cue.sound(3.1, "show_coins"), cue.animate(4.2, "veil", "alpha", { { 0, 1 }, { 0.5, 0 } }), cue.finish(4.75) },
  }
end

return crab.fish {
  id = ID, name = "炸弹蟹", title = "连环爆破", about = "背着一颗点燃的炸弹横行海底。捕获后连爆三次，炸翻满屏的鱼。",
  score = 150, maxScore = 600, row = { IsPerformFish = true }, figure = puppet,
  files = function() return { ["eff_dead_1595_timeline.prefab"] = timeline() } end,
}
