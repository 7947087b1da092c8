-- A golden toad with three legs and a coin in its mouth.

local ink = require "ink"
local rig = require "rig"
local solid, metal, spot, line, at, both = ink.solid, ink.metal, ink.spot, ink.line, ink.at, ink.both

local GOLD, BELLY = "#ffc02a", "#fff0b0"

local coin = metal(ink.oval(0, 0, 17, 17), ink.GOLD, ink.fill("M-5 -5H5V5H-5Z", "#8a4a10"))
local warts = ink.all(9, function(i) return spot(i * 0.7549 % 1 * 120 - 70, i * 0.5698 % 1 * 40 - 44, 5, 4, "#ffe98f", 0.9) end)
local thigh = solid(ink.blob "-6,-26! 26,-30 46,0 30,26 -4,20", GOLD, spot(16, -4, 14, 10, "#ffe98f", 0.6)) .. solid(ink.blob "20,14! 52,22 60,34! -2,34!", "#f0a81a")

return rig.figure { hit = { -95, -80, 105, 55 },
  motions = { swim0 = { seconds = 4.55, rig.poses { { 0, {} }, { 0.08, { whole = { stretch = -0.16 } } }, { 0.3, { whole = { y = -70, stretch = 0.12, turn = -10 }, thigh = { turn = 40 } } }, { 0.58, { whole = { y = 4, stretch = -0.12 } } }, { 0.66, {} }, { 1, {} } } } },
  { name = "thigh", on = "body", at = { -52, 18 }, z = 1, art = thigh },
  { name = "body", art = solid(ink.blob "-84,10 -70,-36 -20,-58 34,-50 70,-30 92,0 70,32 0,42 -66,38", GOLD, warts .. spot(26, 30, 56, 14, BELLY)) .. line("M58 10Q78 16 92 2", "#8a4a10", 3) },
  { name = "eye", on = "body", at = { 48, -44 }, z = 2, art = solid(ink.oval(0, 0, 19, 19), GOLD) .. solid(ink.oval(3, 0, 12, 13), ink.WHITE) .. spot(6, 0, 5, 8, ink.LINE), sway = { 4 } },
  { name = "fore", on = "body", at = { 34, 24 }, z = 2, art = solid(ink.blob "-10,-6! 14,-6 20,18 36,28! -8,30!", "#f0a81a"), sway = { 6 } },
  { name = "coin", on = "body", at = { 92, 6 }, z = 3, art = coin, sway = { 10 } },
}
