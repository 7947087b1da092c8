-- The golden toad of fortune: three legs, seven gems on its back, and a coin on a red cord in its mouth.

local ink = require "ink"
local rig = require "rig"
local solid, metal, spot, line, at, blob, oval = ink.solid, ink.metal, ink.spot, ink.line, ink.at, ink.blob, ink.oval

local GOLD, DEEP, BELLY, RED = "#ffbe26", "#f0a01a", "#fff0b0", "#e0303c"

local coin = line("M-6 -14Q-12 -16 -20 -8", RED, 5) .. metal(oval(0, 0, 20, 20), ink.GOLD, line(oval(0, 0, 14, 14), "#a85a10", 2) .. ink.fill("M-6 -6H6V6H-6Z", "#7a3a08"))
  .. line("M0 20V30", RED, 4) .. solid(blob "-5,28! 5,28! 8,50! 0,46 -8,50!", RED)

local function webbed(toes) return ink.all(toes, function(i) return at(0, 0, 62 + i * 26, solid(ink.tongue(36, 22), DEEP) .. ink.gem(0, -32, 4.2, "#ffe98f")) end) end

local thigh = at(6, 28, 0, webbed(3)) .. solid(blob "-30,-8 -14,-36 18,-38 38,-12 34,18 6,32 -22,22", GOLD, spot(8, -14, 20, 13, "#ffe98f", 0.55) .. line("M-16 18Q14 26 30 6", DEEP, 4, 0.8))
local fore = at(6, 24, 0, webbed(3)) .. solid(blob "-24,-20 4,-28 24,-14 24,12 18,32 -4,32 -20,10", GOLD, spot(0, 0, 6, 14, "#ffe98f", 0.5))

-- Warts on the flank, and the seven stars of the Dipper as gems along the back.
local STARS = { { -78, -26 }, { -62, -42 }, { -42, -50 }, { -22, -52 }, { -12, -34 }, { 10, -36 }, { 12, -54 } }
local warts = ink.all(12, function(i)
  local x, y = i * 0.7549 % 1 * 130 - 84, i * 0.5698 % 1 * 44 - 24
  return spot(x, y + 1.5, 6, 5, DEEP) .. spot(x, y, 4.6, 3.8, "#ffe98f")
end)
local back = ink.all(STARS, function(place, i) return ink.jewel(place[1], place[2], 4.6, i % 2 == 0 and ink.JADE or ink.RUBY) end)

local trunk = solid(blob "-102,16 -92,-24 -62,-54 -14,-68 36,-64 76,-46 100,-16 100,10 76,36 20,48 -50,46 -88,36", GOLD,
    warts .. spot(40, 44, 66, 20, BELLY) .. ink.all(4, function(i) return line(("M%d 30q4 10 0 18"):format(i * 22 - 22), DEEP, 2, 0.7) end)) .. back
  .. ink.fill("M30 4Q66 30 102 -4Q98 28 66 28Q42 26 30 4Z", "#7a1420") .. line("M22 -4Q30 6 38 10Q72 26 104 -6", ink.edge(GOLD), 3.4)
  .. spot(84, -22, 2.6, 3.4, "#8a4a10") .. spot(94, -18, 2.2, 3, "#8a4a10")

local function eye(size)
  return solid(oval(0, 0, size * 1.24), GOLD) .. solid(oval(3, 1, size, size), "#fff6d0", ink.gem(5, 2, size * 0.66, RED) .. spot(6, 2, size * 0.2, size * 0.5, ink.LINE) .. spot(1, -4, 3, 3, ink.WHITE))
    .. solid(blob(("%g,-2! %g,%g %g,%g %g,-8! 2,-7"):format(-size * 1.3, -size * 0.7, -size * 1.3, size * 0.8, -size * 1.35, size * 1.4)), DEEP)
end

return rig.figure { hit = { -105, -85, 115, 60 },
  motions = { swim0 = { seconds = 4.55, rig.poses { { 0, {} }, { 0.08, { whole = { stretch = -0.16 } } }, { 0.3, { whole = { y = -70, stretch = 0.12, turn = -10 }, thigh = { turn = 40 } } }, { 0.58, { whole = { y = 4, stretch = -0.12 } } }, { 0.66, {} }, { 1, {} } } } },
  { name = "farEye", on = "body", at = { 74, -54 }, z = -1, art = eye(13) },
  { name = "thigh", on = "body", at = { -62, 20 }, z = 1, art = thigh },
  { name = "body", art = trunk },
  { name = "eye", on = "body", at = { 40, -56 }, z = 2, art = eye(17), sway = { 3 } },
  { name = "fore", on = "body", at = { 14, 30 }, z = 2, art = fore, sway = { 5 } },
  { name = "coin", on = "body", at = { 88, 24 }, z = 3, art = coin, sway = { 9 } },
}
