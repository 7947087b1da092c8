-- The newcomers' cove: a bathing beach, a jetty, and a sandbar at sunset.
local s, scenery = require "seabed", require "scenery"
local around, at, box, chance, circle, disc, line, pick, shape, times = s.around, s.at, s.box, s.chance, s.circle, s.disc, s.line, s.pick, s.shape, s.times
s.seed(4)

local SAND, PALM = { "#fff6d8", "#ffe4a0", "#d9b478" }, { "#a8e85a", "#4fb83a", "#1f7a3a" }
local SHELLS = { { "#fff", "#ff9a84", "#c8503c" }, { "#fff", "#ffc0e0", "#c86a9c" }, { "#fffbe0", "#ffc84a", "#c8842a" } }

local function palm(radius)
  local function frond(length, tones)
    return times(13, function(i)
      local along, size = length * i / 14, length * 0.34 * math.sin(0.5 + i * 0.19)
      return at(along, i * i * length / 1400, at(0, 0, scenery.leaf(size, tones[2]), -52) .. at(0, 0, scenery.leaf(size, tones[3]), 62))
    end) .. line(("M0 0Q%g 0 %g %g"):format(length / 2, length, length * 0.14), tones[1], 3)
  end
  return around(7, function() return frond(radius * chance(0.85, 1.1), PALM) end) .. around(3, function() return at(12, 0, s.boulder(13, scenery.WOOD)) end)
end

local function parasol(colour)
  return around(10, function(i) return shape("M0 0L68 -22Q62 0 68 22Z", i % 2 == 0 and colour or "#fff") end) .. disc(0, 0, 66, "url(#round)", 0.5) .. disc(0, 0, 5, "#ffd24a")
end

local function swimRing(colour) return line(circle(26), "#fff", 18) .. around(4, function() return line("M24 -9A26 26 0 0 1 24 9", colour, 17) end) end

local function sandcastle()
  local function tower(radius) return s.boulder(radius, SAND) .. around(8, function() return at(radius * 0.72, 0, shape(box(radius * 0.3, radius * 0.34), "#b8905a")) end) end
  return scenery.beam(box(100, 100), 16, SAND) .. around(4, function() return at(50, 50, tower(26)) end) .. tower(34) .. shape("M0 0L44 -16L30 -36Z", "#f0483a")
end

local function finds(area, density) return s.raised(scenery.strew(area, density, function() return pick { s.starfish, s.scallop }(chance(9, 17), pick(SHELLS)) end)) end
local function beach(area) return scenery.land(area, SAND, "#fff") .. finds({ area[1], area[2], area[3] * 0.9, area[4] * 0.9 }, 0.7) end
local function shallows(tones) return scenery.pebbles(110, 2, 5, { tones }) .. s.faint(0.4, finds(scenery.WHOLE, 0.14)) end
local function weed(area) return s.faint(0.75, s.raised(scenery.strew(area, 2.2, function() return s.weed(chance(22, 40), { "#6fe0a0", "#3fc08a", "#2aa080" }) end))) end
local AQUA = { "#d8fff0", "#6fdcd0", "#2fb0b8" }

return {
  bg_cove_beach = s.picture {
    sand = { "#35b8cc", "#3cc4cc", "#5ad8cc", "#8ce8d0" }, water = "#b8fff0", deep = "#40c8d8", light = "#fffbe0",
    shallows(AQUA), weed { 1560, 120, 150, 130 }, weed { 60, 800, 150, 110 }, beach { 20, 60, 380, 270 }, beach { 1590, 850, 400, 270 },
    s.raised(at(250, 140, parasol "#f0483a") .. at(1370, 740, parasol "#2d9cf2", 12) .. at(1480, 300, swimRing "#ff9a2b") .. at(150, 610, swimRing "#f0483a")),
    s.raised(at(50, 250, palm(150)) .. at(1560, 650, palm(160), 20) .. at(330, -10, palm(120), 40)),
  },
  bg_cove_jetty = s.picture {
    sand = { "#22a8d0", "#2ab4d4", "#44ccd4", "#78e0d4" }, water = "#b8f8ff", deep = "#30b8e0", light = "#ffffff",
    shallows(AQUA), weed { 1540, 820, 200, 120 }, weed { 80, 70, 190, 110 }, beach { -60, 800, 360, 330 }, beach { 1640, 30, 380, 240 },
    s.faint(0.8, at(1010, 940, scenery.floats(760, { "#ffd24a", "#fff" }), -36)),
    s.raised(at(-20, 600, scenery.walk(300, 86, scenery.WOOD, scenery.WOOD), -24) .. at(130, 400, scenery.boat { "#fff", "#f0483a", "#7a1410" }, -28, 0.8)
      .. at(1490, 400, scenery.boat { "#fff", "#ffd24a", "#8a5a10" }, 100, 0.75) .. at(210, 760, swimRing "#2d9cf2")),
    s.raised(at(1530, 130, palm(160)) .. at(1340, 0, palm(120), 30) .. at(60, 850, palm(140), 10)),
  },
  bg_cove_sunset = s.picture {
    sand = { "#3f7fe0", "#6a6ae0", "#c45ac8", "#ff8a6a" }, water = "#ff9ad0", deep = "#ff7a4a", light = "#ffd070",
    shallows { "#ffe0f0", "#a89af0", "#6a5ac8" }, scenery.light(1500, 60, 760, "#ffb040", 0.9),
    beach { 60, 900, 420, 220 }, beach { 1620, 840, 260, 200 }, beach { 0, 0, 280, 200 }, beach { 1660, 120, 220, 260 },
    s.raised(at(230, 790, sandcastle(), 18, 0.9) .. at(1490, 740, parasol "#a65cf2") .. at(110, 440, swimRing "#ff7ab0")),
    s.raised(at(110, 90, palm(150)) .. at(1570, 240, palm(150), 25)),
  },
}
