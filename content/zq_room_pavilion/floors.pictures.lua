-- A garden pond with a pavilion: in summer, in autumn, and on the night of the lanterns.
local art = require "art"
local s, scenery = require "seabed", require "scenery"
local around, at, chance, circle, disc, line, pick, shape, times = s.around, s.at, s.chance, s.circle, s.disc, s.line, s.pick, s.shape, s.times
s.seed(10)

local STONE, LACQUER = { "#e8ecec", "#a8b4b8", "#4c5c68" }, { "#ff8a6a", "#d0342a", "#5a0c0c" }
local PAD, LOTUS = { "#c8f59a", "#4fb85a", "#1c6a3c" }, { "#ffeaf2", "#ff8ab8", "#c83a78" }

local function pads(area, tones, blooms)
  return s.raised(scenery.strew(area, 2.6, function() return scenery.lilyPad(chance(22, 52), tones) end))
    .. s.raised(scenery.strew(area, blooms, function() return scenery.lotus(chance(24, 38), LOTUS) end))
end

local function rings(count)
  return s.scatter(scenery.WHOLE, count, function() return times(3, function(i) return line(circle(i * chance(15, 19)), "#fff", 2, 0.2 - i * 0.05) end) end)
end

-- From the origin to a pavilion at {330, 130}, in a zigzag.
local function bridge(roof)
  local function span(x, y, degrees) return at(x, y, scenery.walk(180, 70, STONE, LACQUER), degrees) end
  return s.raised(span(-60, 0, 0) .. span(140, -40, 90) .. span(120, 130, 0)) .. s.raised(at(330, 130, scenery.roof(140, 6, roof)))
end

local function bank(area) return scenery.rocks(area, 5, 26, 56, STONE) end
local function bed(tones) return s.faint(0.3, scenery.pebbles(420, 5, 16, tones)) end
local function maple(radius) return scenery.tree(radius, { "#ffc04a", "#f0582a", "#9c2018" }) end
local function fallenLeaf() return shape(art.starPath(0, 0, chance(8, 13), 4.5, 5), pick { "#ffb02e", "#f0582a", "#d83020" }) end
local function floatingLight() return scenery.lotus(24, { "#fff0c8", "#ff9a8a", "#c84a4a" }) .. scenery.light(0, 0, 64, "#ffc85a", 0.85) end

return {
  bg_pond_summer = s.picture {
    sand = { "#1f9a98", "#188888", "#107078", "#0a5460" }, smooth = true, water = "#30c0b0", deep = "#064a50", light = "#f0ffe0",
    bed { { "#b8f0e0", "#4aa8a0", "#14606a" } }, rings(12), scenery.rim(1, function(area) return pads(area, PAD, 0.5) end), bank { 1600, 880, 220, 130 },
    at(-100, 460, bridge { "#8c9cb0", "#4a5a70", "#1c2434" }), s.raised(at(1560, 90, scenery.tree(170, { "#c8f07a", "#6ac04a", "#2a7a3c" }))),
  },
  bg_pond_autumn = s.picture {
    sand = { "#2a8490", "#22747e", "#1a5c6a", "#144450" }, smooth = true, water = "#48a098", deep = "#183838", light = "#ffe0a0",
    bed { { "#e8e0b0", "#6a9a90", "#24585c" } }, rings(8), scenery.rim(0.85, function(area, isCorner) return isCorner and bank(area) or pads(area, { "#f0f0a0", "#a8b84a", "#5a6a24" }, 0) end),
    s.faint(0.7, scenery.strew(scenery.WHOLE, 0.45, fallenLeaf)), at(1700, 440, bridge { "#ffe08a", "#e8a02a", "#8a4a10" }, 180),
    s.raised(at(70, 130, maple(200)) .. at(40, 760, maple(170)) .. at(330, -30, maple(120)) .. at(1530, 830, maple(170))),
  },
  bg_pond_lanterns = s.picture {
    sand = { "#175a84", "#124a74", "#0c365c", "#06203e" }, smooth = true, water = "#145080", deep = "#03122c", light = "#9cc8ff",
    bed { { "#8cc0e0", "#2a6088", "#0c2c50" } }, scenery.light(1020, 330, 300, "#d9f5ff", 0.4), disc(1020, 330, 84, "#fffbe0", 0.28), rings(10),
    scenery.rim(0.95, function(area) return pads(area, { "#7ac8a8", "#24806a", "#0c3c40" }, 0) .. scenery.strew(area, 0.4, floatingLight) end),
    at(-110, 170, bridge { "#6ad0c0", "#1f7a7a", "#0a3038" }), at(220, 300, around(6, function() return at(134, 78, scenery.lantern(17, "#f0382a")) end)),
  },
}
