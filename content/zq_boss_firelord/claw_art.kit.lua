-- What the fire lord's claw is made of, and what it brings up.

local ink = require "ink"
local solid, metal, line, spot, fill = ink.solid, ink.metal, ink.line, ink.spot, ink.fill
local blob, even, oval, at, both = ink.blob, ink.even, ink.oval, ink.at, ink.both

local art = {}

local IRON, ROCK, BRASS, LAVA = "#5a5470", "#6a4a52", "#ffb52e", "#ff6a12"

local function pebble(x, y, size, colour) return at(x, y, 0, solid(blob "-16,4! -10,-12 6,-14 17,-2! 12,12 -8,13", colour), size) end
local function facets(path) return line(path, "#ffffff", 2.4, 0.55) end

local function nugget(size, colour)
  return at(0, 0, 0, metal(blob "-46,10! -38,-20 -12,-38! 20,-34 44,-10! 40,24 10,38! -26,32", colour, facets "M-38 -16L-8 -10L12 -34M-8 -10L-18 34M-8 -10L34 6L42 -8M34 6L12 36"), size)
end
local function crystal(length, width, turn, colour)
  return at(0, 26, turn, metal(even(("0,%g! %g,%g! %g,0! 0,8!"):format(-length, width, -length * 0.72, width * 0.8)), colour, facets(("M0 %gV0M%g %gL0 %gL%g %g"):format(-length, -width, -length * 0.72, -length * 0.6, width, -length * 0.72))))
end

local boulder = solid(blob "-42,14! -40,-14 -18,-36! 16,-38 40,-16! 44,16 18,34! -22,34", ROCK,
  line("M-30 -20L-12 -6L-20 18M-12 -6L14 -14L26 8", "#ff3a0a", 7, 0.5) .. line("M-30 -20L-12 -6L-20 18M-12 -6L14 -14L26 8", LAVA, 3))

-- In the order of `StoneType`.
art.stones = {
  boulder,
  pebble(-18, 14, 1.7, ROCK) .. pebble(20, 16, 1.6, ROCK) .. at(2, -8, 0, nugget(0.62, BRASS)),
  nugget(0.95, BRASS) .. ink.glow(16, -16, 16, "#fff6c0", 0.9),
  crystal(64, 15, -34, "#b06bff") .. crystal(60, 15, 32, "#7a5aff") .. crystal(84, 19, 0, "#d08aff") .. pebble(-20, 30, 1.2, ROCK) .. pebble(18, 32, 1.3, ROCK),
  at(-24, 16, -14, nugget(0.72, BRASS)) .. at(26, 14, 18, nugget(0.72, BRASS)) .. at(0, -14, 0, nugget(1, "#ffd24a")) .. ink.jewel(4, -12, 10, ink.RUBY),
  ink.glow(0, 0, 74, "#5fe0ff", 0.75) .. metal(even "0,46! 48,-10! 30,-36! 0,-36", "#6fe4ff", facets "M-48 -10H48M-22 -10L0 46L22 -10L30 -36M-22 -10L-30 -36M-22 -10L0 -36L22 -10")
    .. ink.glow(-20, -24, 14, "#ffffff", 0.95),
}

-- A link every 30 steps, downward from the origin.
function art.chain(links)
  return ink.all(links, function(i)
    local y = i * 30 - 14
    return i % 2 == 0 and line(("M0 %gv22"):format(y - 11), ink.edge(IRON), 13) .. line(("M0 %gv22"):format(y - 11), ink.light(IRON), 7)
      or line(oval(0, y, 9, 17), ink.edge(IRON), 9) .. line(oval(0, y, 9, 17), IRON, 5) .. line(oval(-1, y - 1, 8, 16), ink.light(IRON), 1.5)
  end)
end

art.hub = metal("M-16 -66H16V-40H-16Z", IRON) .. metal(even "0,-50 34,-44 44,-18! 26,6! 0,12", BRASS, line("M-42 -22Q0 -6 42 -22", ink.dark(BRASS), 4)) .. ink.jewel(0, -20, 12, "#ff4a2a")

-- The right-hand finger, from its joint downward.
art.finger = metal(blob "-11,-10! 10,-12 40,24 46,58! 18,112! 10,108! 24,64 8,30 -12,10", BRASS, line("M2 2Q30 26 30 62", ink.dark(BRASS), 4)) .. metal("M20 100L32 92L8 130Z", "#fff0c0") .. metal(oval(0, 0, 11), IRON)

art.housing = ink.glow(0, -90, 250, LAVA, 0.35)
  .. both(metal(blob "130,-250! 214,-250! 226,-70! 190,-34! 130,-40!", IRON, line("M146 -240V-60M176 -240V-56", ink.dark(IRON), 5)) .. metal(oval(196, -96, 15), BRASS) .. spot(196, -96, 6, 6, ink.dark(BRASS)))
  .. metal(even "0,-250! 166,-250! 166,-46! 130,-16! 44,-6! 30,22! 0,26!", "#a83a24", both(line("M150 -240V-54L124 -30H48", BRASS, 5)))
  .. metal("M-128 -132H128V-44H-128Z", BRASS) .. fill("M-118 -122H118V-54H-118Z", "#220c18") .. fill("M-118 -122H118V-104H-118Z", "#ffffff", 0.08)
  .. metal(oval(0, 2, 17), IRON) .. spot(0, 2, 6, 6, ink.dark(IRON))

function art.digit(number) return fill("M-20 -30H20V30H-20Z", "#000000", 0) .. ink.text(0, 0, 58, number, "#ffe27a") end

-- The basin where the stones lie, of which `front` lies before them.
art.basin = ink.glow(0, 10, 330, LAVA, 0.6) .. solid(blob "-290,20! -262,-24 -180,-40 -60,-52 70,-50 190,-38 268,-22 290,20! 180,70 0,84 -180,70", "#3a2430")
  .. fill(oval(0, 4, 246, 40), "#ff4a0a") .. fill(oval(0, 8, 214, 28), "#ffa82a") .. fill(oval(0, 12, 150, 14), "#ffe98f")
art.brim = solid(blob "-292,14! -258,40 -150,26 -40,44 80,28 170,42 262,34 292,14! 270,66 160,92 0,104 -160,92 -270,66", "#4a2c38",
  ink.all(6, function(i) return line(("M%g 46l16 18l-10 16"):format(i * 84 - 300), LAVA, 4) end)) .. pebble(-226, 40, 1.5, ROCK) .. pebble(226, 44, 1.6, ROCK) .. pebble(-80, 58, 1.2, ROCK) .. pebble(110, 56, 1.3, ROCK)

return art
