local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local tracks = require "tracks"
local solid, metal, line, fill = ink.solid, ink.metal, ink.line, ink.fill
local even, oval, at, both = ink.even, ink.oval, ink.at, ink.both

local ID, ROCK, STAR = 1579, "#4a5aa8", "#5ff0ff"

local function cracks(path) return line(path, STAR, 7, 0.35) .. line(path, ink.light(STAR, 0.5), 2.5) end
local forearm = solid(even "0,-12! 24,-10! 38,30 36,64! 20,82! 0,86", ROCK, cracks "M-20 20L0 40L18 26M0 40V74") .. both(solid(oval(14, 84, 15, 13), ink.light(ROCK, 0.15)))
local RAISED = { armR = -110, armL = -110, forearmR = -20, forearmL = -20 }

local puppet = rig.figure { hit = { -110, -125, 110, 115 },
  motions = {
    swim0 = { seconds = 2, loops = true, rig.sway("whole", 8, { channel = "y" }), rig.sway("core", 0.14, { channel = "grow", pace = 2 }) },
    standby0 = { seconds = 2, rig.hold(merge(RAISED, { core = { grow = 0.5 } }), 0.25, 0.75) },
    strike = { seconds = 1, rig.poses { { 0, {} }, { 0.35, merge(RAISED, { whole = { y = -34 } }) }, { 0.5, { armR = 20, armL = 20, whole = { y = 24 } } }, { 0.75, { whole = { y = 10 } } }, { 1, {} } } },
    cheer = { seconds = 1, loops = true, rig.poses { { 0, RAISED } }, rig.sway("whole", 14, { channel = "y", pace = 2 }) },
  },
  each(5, function(i) return { name = "moon" .. i, at = { 0, -10 }, turn = i * 72, z = i % 2 * 8 - 4, spin = 360, art = at(0, -150, 0, ink.glow(0, 0, 26, STAR) .. solid(even "0,-12! 11,-4! 8,10! 0,13!", ink.light(ROCK))) } end),
  gear.pair("leg", { on = "body", at = { 30, 44 }, turn = -6, z = -1, art = solid(even "0,-8! 24,-6! 30,40! 34,66! 0,66!", ROCK, cracks "M-14 10L4 30L-6 56") }),
  gear.pair("arm", { on = "body", at = { 74, -52 }, turn = -24, z = 1, art = solid(even "0,-26 30,-20 32,20! 14,48! 0,50", ink.light(ROCK, 0.12), cracks "M-18 -6L6 8L0 34"), sway = { 4, phase = 0.1 } }),
  each({ "R", "L" }, function(side) return { name = "forearm" .. side, on = "arm" .. side, at = { 0, 46 }, turn = 14, z = 1.5, art = forearm, sway = { 5, phase = 0.3 } } end),
  { name = "body", art = solid(even "0,-84! 56,-78! 90,-40! 70,16! 40,58! 0,64!", ROCK, both(cracks "M20 -70L38 -34L70 -28M36 -34L22 10L40 44")) },
  { name = "core", on = "body", at = { 0, -22 }, z = 0.5, art = ink.glow(0, 0, 66, STAR) .. metal(oval(0, 0, 27), ink.GOLD) .. ink.gem(0, 0, 20, STAR) },
  { name = "head", on = "body", at = { 0, -92 }, z = 2, sway = { 3, pace = 2 }, art = solid(even "0,-46! 30,-40! 44,-8! 30,18! 0,22!", ink.light(ROCK, 0.12), cracks "M0 -42L-8 -24L4 -14")
    .. both(ink.glow(17, -8, 18, STAR, 0.9) .. fill("M6 -12L30 -16L26 0L8 -1Z", STAR)) .. line("M-12 10H12", ink.LINE, 4) },
}

return figure.fish {
  id = ID, name = "星辰魔像", about = "吸收星光，身价步步高升。捕获后重拳砸地，星尘化作金雨。", score = 110, maxScore = 930,
  row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 }, rooms = { 27 }, comes = "sent", announced = "banner", figure = puppet, largest = 1.3,
  tracks = { { { tracks.bezier { 11, 2, 4, -3, -4, 3, -11, -1 }, speed = 0.6 } }, { { tracks.bezier { -11, -2, -4, 3, 4, -3, 11, 1 }, speed = 0.6 } } },
  effects = require "score_board" ({ "ItemCanvas" }, { 0, -140 }),
  standby = { fx.waiting("eff_standby", { fx.runes(STAR, 460), fx.glitter(STAR, 320, 300, 30) }) },
  beside = { fx.waiting("eff_dead", { fx.burst(STAR, 520) }) },
  files = function()
    local function quake(x, y) return { x, y, fx.group("quake", { fx.ring(STAR, 520, 3), fx.smoke("#5a6ab8", 200), fx.sparks(STAR, 320, 50) }) } end
    return { ["star_golem_title.svg"] = lettering.word("星爆陨金", 100, "blue"),
      ["1579_GamePlay.prefab"] = require "win_show" { id = ID, figure = puppet, circle = fx.runes, colour = STAR, veil = "#040a2ae0", title = "star_golem_title", strike = "strike", final = "cheer",
        blows = { quake(-360, -150), quake(360, -150), quake(-200, -210), quake(200, -210), quake(0, -230) } } }
  end,
}
