-- The outlaws' marsh: its reed beds, their stockade, and a night of snow.
local s, scenery = require "seabed", require "scenery"
local around, at, box, chance, circle, disc, line, pick, shape, times = s.around, s.at, s.box, s.chance, s.circle, s.disc, s.line, s.pick, s.shape, s.times
s.seed(18)

local MUD, SNOW, WOOD = { "#b8b86a", "#8a8a48", "#545a30" }, { "#ffffff", "#e0ecf8", "#9cb4cc" }, scenery.WOOD
local GREEN, DRY = { "#d8dc6a", "#9ab040", "#5a7a2a" }, { "#f0dca8", "#c8a868", "#8a6c40" }

local function reeds(radius, tones, plume)
  return times(20, function() return at(0, 0, line(("M0 0Q%g %g %g %g"):format(radius / 2, -8, radius * chance(0.6, 1.2), chance(0, 22)), pick(tones), 3.5), chance(-130, 130)) end)
    .. times(4, function() return at(0, 0, line(("M0 0H%g"):format(radius), tones[3], 2) .. at(radius * 0.85, 0, scenery.leaf(38, plume) .. scenery.leaf(28, "#fff8e8")), chance(-90, 60)) end)
end

local function reedBeds(size, land, tones, plume)
  return scenery.rim(size, function(area)
    return scenery.land({ area[1], area[2], area[3] * 0.8, area[4] * 0.8 }, land, land[1]) .. s.raised(s.scatter(area, area[3] * area[4] // 1100, function() return reeds(chance(44, 72), tones, plume) end))
  end)
end

local function duckweed() return s.scatter(scenery.WHOLE, 16, function() return s.scatter({ 0, 0, 60, 26 }, 26, function() return disc(0, 0, chance(2, 5), "#b8dc6a", 0.45) end) end) end

local function sampan(thatch)
  return scenery.boat(WOOD, shape(box(84, 84), thatch) .. line(times(9, function(i) return ("M%d -42v84"):format(i * 9 - 45) end), WOOD[3], 1.5, 0.5) .. shape(box(84, 84), "url(#round)"))
    .. scenery.beam("M-90 10L-190 46", 5, WOOD)
end

local function wineJar() return disc(0, 0, 21, "#5a2c18") .. disc(0, 0, 21, "url(#round)") .. at(0, 0, shape(box(22, 22), "#e0302a"), chance(0, 90)) .. disc(0, 0, 7, "#f0c860") end

local function stockade(radius)
  return around(58, function() return at(radius, 0, disc(0, 0, 17, WOOD[3]) .. disc(-1, -1, 14, WOOD[1]) .. line(circle(8) .. circle(3), WOOD[2], 2)) end)
end

local function sunkenSpears()
  return s.faint(0.3, scenery.strew(scenery.WHOLE, 0.07, function() return scenery.beam("M-90 0H70", 5, WOOD) .. shape("M66 0L80 -11L116 0L80 11Z", "#e8f0f0") .. shape("M68 0L48 -13V13Z", "#e0302a") end))
end

local STRAW, SILT = { "#f0d890", "#c8a050", "#7a5a24" }, { { "#b0c89a", "#5a8a70", "#2c5a4c" } }

return {
  bg_marsh_reeds = s.picture {
    sand = { "#2c7084", "#2a6878", "#2c6060", "#2c5040" }, water = "#58a090", deep = "#203c20", light = "#fff8c0",
    scenery.pebbles(140, 2, 7, SILT), duckweed(), reedBeds(1.1, MUD, GREEN, "#e8d8b0"), s.raised(at(190, 560, sampan(STRAW[2]), -62, 0.9) .. at(1420, 330, sampan(STRAW[2]), 112, 0.8)),
  },
  bg_marsh_stockade = s.picture {
    sand = { "#306880", "#2e6070", "#345858", "#384838" }, water = "#809878", deep = "#302c18", light = "#ffd890",
    scenery.pebbles(140, 2, 7, SILT), sunkenSpears(), reedBeds(0.85, MUD, DRY, "#f8ecd0"), scenery.land({ 1620, 700, 350, 350 }, MUD, MUD[1]),
    s.raised(at(1620, 700, stockade(320)) .. at(1330, 560, scenery.walk(160, 70, WOOD, WOOD), 205)),
    s.raised(at(1500, 640, scenery.roof(120, 4, STRAW), 25) .. s.scatter({ 1400, 780, 44, 40 }, 5, wineJar) .. at(160, 380, sampan(STRAW[2]), 74, 0.85)),
    s.raised(at(1420, 420, scenery.banner("#ffc928", "#c8241e"), -24) .. at(110, 620, scenery.banner("#ffc928", "#c8241e"), -10, 0.85)),
  },
  bg_marsh_snow = s.picture {
    sand = { "#44708c", "#3a627e", "#34526c", "#2c405a" }, water = "#88a8c8", deep = "#283c5c", light = "#e8f4ff",
    scenery.pebbles(110, 2, 7, { { "#b8d0e0", "#54809c", "#2c4c68" } }), sunkenSpears(),
    scenery.rim(1.5, function(area) return scenery.strew(area, 0.8, function() return shape(s.blob(chance(14, 40), 5, 0.3), "#e0f0ff", 0.5) end) end),
    reedBeds(1.05, SNOW, DRY, "#fff"), s.raised(at(130, 250, scenery.roof(110, 4, SNOW), 20) .. at(1430, 560, sampan(SNOW[2]), -110, 0.9)),
    at(236, 320, scenery.lantern(16, "#f0382a")), at(1462, 648, scenery.lantern(13, "#f0382a")),
  },
}
