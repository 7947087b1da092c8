local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local shell = require "shell"
local tracks = require "tracks"
local solid, line = ink.solid, ink.line
local oval, at, both = ink.oval, ink.at, ink.both

local ID, PEARL = 1601, "#ffc8f0"

local KIND = { lobes = 11, colour = "#8450f0", band = "#e2c4ff", rim = "#fff0ff", studs = { 4.5, "#ffd24a" } }
local eye = solid(oval(34, -34, 17, 19), ink.WHITE, ink.gem(32, -30, 12, "#2a9af8") .. ink.spot(31, -29, 6, 7, ink.LINE) .. ink.spot(35, -34, 4, 4, "#ffffff")) .. line("M14 -54Q34 -66 54 -50", ink.LINE, 5.5)

local OPEN = { lid = { y = -66, stretch = 0.06 }, pearl = { grow = 0.25, y = -10 } }

local puppet = rig.figure { hit = { -105, -100, 105, 64 },
  motions = {
    swim0 = { seconds = 2, loops = true, rig.sway("whole", 8, { channel = "y" }), rig.poses { { 0, {} }, { 0.3, { lid = { y = -12 } } }, { 0.6, {} }, { 0.8, { lid = { y = -8 } } }, { 1, {} } } },
    standby0 = { seconds = 2.4, rig.hold(OPEN, 0.25, 0.8) },
    strike = { seconds = 1, rig.poses { { 0, {} }, { 0.2, { whole = { stretch = -0.12 } } }, { 0.45, merge(OPEN, { whole = { y = -20 } }) }, { 0.75, OPEN }, { 1, {} } } },
    cheer = { seconds = 1, loops = true, rig.poses { { 0, OPEN } }, rig.sway("whole", 12, { channel = "y", pace = 2 }) },
  },
  { name = "inside", at = { 0, 12 }, z = -2, scale = 0.94, art = shell.inside(KIND) },
  { name = "flesh", z = -1, art = shell.mouth },
  { name = "pearl", at = { 0, -14 }, z = 0, art = ink.glow(0, 0, 70, PEARL) .. shell.pearl(33, "#fff4fc"), sway = { 0.06, channel = "grow", pace = 2 } },
  { name = "lid", z = 1, art = shell.lid(KIND) .. both(eye) },
  { name = "bowl", z = 2, art = shell.bowl(KIND) .. line("M-16 34Q0 46 16 34", ink.LINE, 4.5) },
}

return figure.fish {
  id = ID, name = "千年珠蚌", about = "含了一千年的珍珠，张口就是满堂彩。捕获后连吐五颗大珠。", score = 100, maxScore = 520,
  row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 }, rooms = { 5 }, comes = "sent", announced = "banner", figure = puppet, size = 1.1, largest = 1.5,
  tracks = { { { tracks.bezier { -10.5, -2, -4, 1, 4, -3, 10.5, 1 }, speed = 0.6 } }, { { tracks.bezier { 10.5, 2, 4, -1, -4, 3, -10.5, -1 }, speed = 0.6 } } },
  standby = { fx.waiting("eff_standby", { fx.glitter(PEARL, 300, 240, 30), fx.bubbles(220, 200) }) },
  beside = { fx.waiting("eff_dead", { fx.burst(PEARL, 460) }) },
  files = function() return require "pearl_game"(ID, puppet, PEARL) end,
}
