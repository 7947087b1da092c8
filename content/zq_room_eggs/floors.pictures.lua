-- The egg folk's sunken city of sandstone: its square, its pyramids, and its nests by night.
local s, scenery = require "seabed", require "scenery"
local around, at, box, chance, circle, disc, line, pick, shape, times = s.around, s.at, s.box, s.chance, s.circle, s.disc, s.line, s.pick, s.shape, s.times
s.seed(7)

local STONE, MOSS = { "#f5dc9c", "#c8a45e", "#6b5028" }, { "#8ad86a", "#3f9a4e", "#1c5a3c" }
local EGG = "M0 -60C34 -60 48 -6 48 16C48 46 26 60 0 60C-26 60 -48 46 -48 16C-48 -6 -34 -60 0 -60Z"
local PAINTS = { "#e8503a", "#19b8b0", "#f5a62b", "#a65cf2" }

local function egg(colour)
  return shape(EGG, "#fff3dc") .. line("M-44 -4l15 -12l15 12l14 -12l14 12l15 -12l15 12", colour, 8) .. line("M-44 26Q0 44 44 26", colour, 7) .. shape(EGG, "url(#round)")
end

local function pyramid(size)
  return times(5, function(tier)
    local side = size * (1.17 - tier * 0.17)
    return at(7, 9, shape(box(side, side), STONE[3], 0.75)) .. shape(box(side, side), tier % 2 == 0 and STONE[2] or "#dcbc78") .. line(box(side - 12, side - 12), STONE[1], 2, 0.7)
  end) .. around(4, function()
    return at(size * 0.34, 0, shape(box(size * 0.36, size * 0.16), STONE[1])) .. line(times(9, function(i) return ("M%g %gv%g"):format(size * (0.14 + i * 0.04), -size * 0.08, size * 0.16) end), STONE[3], 2.5)
  end)
end

local function statue() return shape(box(104, 104), STONE[2]) .. line(box(92, 92), STONE[3], 3) .. at(6, 8, shape(EGG, STONE[3]), 0, 0.7) .. at(0, 0, egg(pick(PAINTS)), 0, 0.7) end

local function nest(radius)
  return disc(0, 0, radius * 0.9, "#3a2410") .. around(46, function()
    return at(radius * chance(0.72, 1), 0, line(("M-8 %gQ10 0 -8 %g"):format(-radius * 0.4, radius * 0.4), pick { "#c89a4e", "#8a5e2a", "#e0c070" }, 5), chance(-18, 18))
  end) .. scenery.light(0, 0, radius * 1.5, "#ffe98f", 0.6) .. around(3, function() return at(radius * 0.3, 0, egg(pick(PAINTS)), chance(60, 120), radius / 210) end)
end

local function overgrown(size)
  return scenery.rim(size, function(area)
    return scenery.rocks(area, 2.6, 22, 48, STONE) .. s.raised(scenery.strew(area, 1.6, function() return s.weed(chance(30, 54), MOSS) end))
  end)
end

local function mosaic(colour)
  return scenery.fret(330, 36, colour) .. around(16, function() return shape("M190 -26L280 0L190 26Z", colour) end) .. line(circle(176), colour, 6)
    .. at(0, 0, line(EGG .. "M-46 0l15 -12l16 12l15 -12l15 12l16 -12l15 12", colour, 3), 0, 2.1)
end

local function stone(body) return s.raised(s.rough(body)) end
local SLABS = { "#8fb890", "#7cac88", "#a0c094", "#6fa488" }

return {
  bg_egg_square = s.picture {
    sand = { "#4aa49a", "#3a948e", "#2a7a7c", "#185a64" }, water = "#2ab0a0", deep = "#0a4048", light = "#fff8c8",
    s.faint(0.42, s.rough(scenery.paving(100, SLABS, "#1c5a58", 0.16))), s.faint(0.34, at(800, 450, mosaic "#ffe9a0")), overgrown(0.9),
    s.raised(times({ { 170, 290 }, { 1430, 290 }, { 170, 610 }, { 1430, 610 } }, function(place) return at(place[1], place[2], statue(), chance(-14, 14)) end)),
  },
  bg_egg_pyramids = s.picture {
    sand = { "#5aa888", "#489878", "#307c6c", "#1c5c58" }, water = "#58b890", deep = "#0c4440", light = "#fff0a8",
    s.faint(0.4, s.rough(at(800, 450, times(22, function(i)
      return times(3, function(row) return at(i * 92 - 1060 + row % 2 * 40, row * 80 - 160, shape(box(86, 74), pick { "#d8d09c", "#c0c48c" }), chance(-3, 3)) end)
    end), -20))),
    overgrown(0.7), stone(at(110, 730, pyramid(380), -20) .. at(1490, 170, pyramid(380), -20) .. at(150, 170, pyramid(200), -20) .. at(1460, 740, pyramid(200), -20)),
    s.raised(at(110, 730, egg "#e8503a", -20, 0.7) .. at(1490, 170, egg "#19b8b0", -20, 0.7)),
  },
  bg_egg_nests = s.picture {
    sand = { "#2a8490", "#20707e", "#16566a", "#0c3850" }, water = "#1a8090", deep = "#04243c", light = "#d8fff0",
    s.faint(0.2, s.rough(scenery.paving(130, SLABS, "#0c3040", 0.5))), s.faint(0.22, at(800, 450, scenery.fret(300, 30, "#8ff5d8") .. scenery.fret(170, 18, "#8ff5d8"))),
    overgrown(1), s.raised(at(170, 300, nest(110)) .. at(1430, 600, nest(120)) .. at(1440, 230, nest(80)) .. at(200, 690, nest(76))),
  },
}
