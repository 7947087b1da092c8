-- Plants, buildings and other things that several rooms' floors have, seen from above like all in seabed.lua. `tones`
-- are light, middle and dark.
local art, s = require "art", require "seabed"
local around, at, box, chance, circle, disc, line, pick, shape, times = s.around, s.at, s.box, s.chance, s.circle, s.disc, s.line, s.pick, s.shape, s.times

local scenery = {
  WHOLE = { 800, 450, 800, 460 },
  WOOD = { "#d9a866", "#a8763e", "#4a2c14" },
  GOLD = { "#fff0a8", "#f5b82e", "#8a5410" },
}
local WOOD, GOLD = scenery.WOOD, scenery.GOLD

-- The areas along the picture's rim that leave its middle free, `size` times as big as usual.
function scenery.rim(size, make)
  return times({ { 800, -20, 230, 50 }, { 800, 920, 230, 50 }, { -10, 450, 70, 190 }, { 1610, 450, 70, 190 },
    { 60, 40, 260, 150 }, { 1540, 40, 260, 150 }, { 60, 860, 260, 150 }, { 1540, 860, 260, 150 } }, function(area, i)
    return make({ area[1], area[2], area[3] * size, area[4] * size }, i > 4)
  end)
end

-- So many of `make()` for each 10,000 pixels of an area, each turned at random.
function scenery.strew(area, density, make)
  return s.scatter(area, math.ceil(area[3] * area[4] * math.pi / 10000 * density), function() return at(0, 0, make(), chance(0, 360)) end)
end

-- A soft light that needs no filter, and so may be used by the hundred.
function scenery.light(x, y, radius, colour, opacity)
  local id = "light" .. colour:sub(2)
  return art.radial(id, { colour, { colour, 0.45 }, { colour, 0.12 }, { colour, 0 } }) .. disc(x, y, radius, "url(#" .. id .. ")", opacity)
end

function scenery.beam(path, width, tones)
  return line(path, tones[3], width + 4) .. line(path, tones[2], width) .. at(-1, -1.5, line(path, tones[1], width / 3))
end
local beam = scenery.beam

-- Dry land on an ellipse, with shallows and a line of foam around it.
function scenery.land(area, tones, foam)
  local function outline(grow)
    return s.rounded(each(22, function(i)
      local x, y = s.polar(i * math.pi / 11, 1 + 0.1 * math.sin(i * 2.1 + area[1]) + 0.05 * math.sin(i * 4.7 + area[2]))
      return { area[1] + x * (area[3] + grow), area[2] + y * (area[4] + grow) }
    end))
  end
  return shape(outline(64), tones[1], 0.12) .. shape(outline(36), tones[1], 0.2) .. line(outline(50), foam, 2.5, 0.3) .. line(outline(20), foam, 5, 0.55)
    .. shape(outline(8), tones[3]) .. line(outline(8), foam, 7, 0.85) .. shape(outline(-6), tones[2]) .. shape(outline(-44), tones[1], 0.6)
end

function scenery.pebbles(count, least, most, sets)
  return s.scatter(scenery.WHOLE, count, function() return s.boulder(chance(least, most), pick(sets)) end)
end

function scenery.rocks(area, density, least, most, tones)
  return s.raised(s.rough(scenery.strew(area, density, function() return s.boulder(chance(least, most), tones) end)))
end

-- Square slabs over the whole picture, of which the share `lost` is missing.
function scenery.paving(size, colours, joint, lost)
  return times(math.ceil(s.HEIGHT / size) + 1, function(row)
    return times(math.ceil(s.WIDTH / size) + 1, function(column)
      if chance(0, 1) < (lost or 0) then return "" end
      return at((column - 1) * size, (row - 1) * size, shape(box(size, size), joint) .. shape(box(size - 4, size - 4), pick(colours)))
    end)
  end)
end

-- A band of key pattern on a circle.
function scenery.fret(radius, count, colour)
  local size = radius * math.pi / count * 0.72
  local key = ("M%g %gV%gH%gV%gH%gV0"):format(-size, size, -size, size, size * 0.6, -size * 0.2)
  return line(circle(radius - size * 1.6) .. circle(radius + size * 1.6), colour, 3) .. around(count, function() return at(0, -radius, line(key, colour, 3.5)) end)
end

function scenery.leaf(length, colour)
  return shape(("M0 0Q%.1f %.1f %.1f 0Q%.1f %.1f 0 0Z"):format(length * 0.4, -length * 0.22, length, length * 0.4, length * 0.22), colour)
end

function scenery.flower(radius, tones)
  return around(5, function() return disc(radius * 0.55, 0, radius * 0.48, tones[1]) end) .. disc(0, 0, radius * 0.28, tones[3])
end

-- A tree's crown, with `count` of `ornament()` on it.
function scenery.tree(radius, tones, count, ornament)
  local function tier(share, colour, clumps)
    return at(-radius * (1 - share) * 0.2, -radius * (1 - share) * 0.25, s.scatter({ 0, 0, radius * share, radius * share }, clumps, function()
      local leaves = around(6, function() return scenery.leaf(chance(17, 25), colour) end)
      return at(0, 0, leaves, chance(0, 60))
    end))
  end
  local clumps = radius * radius // 110
  return disc(0, 0, radius * 0.85, tones[3]) .. tier(0.98, tones[3], clumps) .. tier(0.9, tones[2], clumps) .. tier(0.72, tones[1], clumps // 4)
    .. s.scatter({ 0, 0, radius * 0.95, radius * 0.95 }, count or 0, ornament)
end

function scenery.lilyPad(radius, tones)
  local pad = ("M0 0L%.1f %.1fA%.1f %.1f 0 1 1 %.1f %.1fZ"):format(radius * 0.98, radius * 0.18, radius, radius, radius * 0.98, -radius * 0.18)
  return shape(pad, tones[2]) .. line(pad, tones[3], 2) .. line(times(10, function(i) return ("M0 0L%.1f %.1f"):format(s.polar(i * 0.571, radius * 0.85)) end), tones[1], 1.5, 0.6)
    .. shape(pad, "url(#round)")
end

function scenery.lotus(radius, tones)
  return times(3, function(ring)
    local length = radius * (1.25 - ring * 0.25)
    local petal = ("M0 0Q%g %g %g 0Q%g %g 0 0Z"):format(length * 0.65, -length * 0.48, length, length * 0.65, length * 0.48)
    return at(0, 0, around(9 - ring, function() return shape(petal, tones[ring == 1 and 2 or 1]) .. line(petal, tones[3], 1.2, 0.7) end), ring * 17)
  end) .. disc(0, 0, radius * 0.2, "#ffd83a") .. disc(0, 0, radius * 0.11, "#9ac83a")
end

-- A tiled roof with so many `corners`, which curve up.
function scenery.roof(radius, corners, tones)
  local half = math.pi / corners
  local x, y = s.polar(half, radius)
  local face = ("M0 0L%.1f %.1fQ%.1f 0 %.1f %.1fZ"):format(x, -y, x * 0.78, x, y)
  local rows = times(13, function(i)
    local across = y * (i - 7) / 7
    return ("M%.1f %.1fH%.1f"):format(math.abs(across) * x / y, across, x * (0.89 + 0.11 * (across / y) ^ 2))
  end)
  return around(corners, function(i)
    return shape(face, tones[2]) .. line(rows, tones[3], 3, 0.7) .. shape(face, "#001030", 0.16 + 0.16 * math.cos(2 * half * i - 0.9))
      .. line(("M%.1f %.1fQ%.1f 0 %.1f %.1f"):format(x, -y, x * 0.78, x, y), tones[1], 4)
  end) .. around(corners, function() return beam(("M0 0L%.1f %.1f"):format(x * 1.04, y * 1.04), radius * 0.045, tones) .. disc(x * 1.04, y * 1.04, radius * 0.04, GOLD[2]) end)
    .. disc(0, 0, radius * 0.11, GOLD[2]) .. disc(0, 0, radius * 0.11, "url(#round)")
end

-- A walk of planks along +x, between rails of their own tones.
function scenery.walk(length, width, tones, rails)
  local function rail(y) return beam(("M0 %gH%g"):format(y, length), 5, rails) .. times(length // 70 + 1, function(i) return at((i - 1) * length / (length // 70), y, s.boulder(11, rails)) end) end
  return times(length // 20, function(i) return at(i * 20 - 10, chance(-2, 2), shape(box(21, width), tones[3]) .. shape(box(17, width - 3), pick { tones[1], tones[2], tones[2] })) end)
    .. rail(-width / 2) .. rail(width / 2)
end

-- A boat 240 long, its bow along +x.
function scenery.boat(tones, cargo)
  local hull = "M124 0Q80 -42 -10 -42Q-80 -42 -112 -26V26Q-80 42 -10 42Q80 42 124 0Z"
  return shape(hull, tones[2]) .. line(hull, tones[3], 4) .. at(0, 0, shape(hull, WOOD[3]) .. at(2, 3, shape(hull, WOOD[2]), 0, 0.94), 0, 0.82)
    .. line("M-88 -12H80M-88 0H96M-88 12H80", WOOD[3], 1.2, 0.5) .. beam("M-56 -30V30M52 -24V24", 11, WOOD) .. (cargo or "")
end

function scenery.banner(colour, trim)
  local cloth = "M0 0Q40 -14 70 0T140 4L112 26L136 54Q100 62 70 50T0 52Z"
  return shape(cloth, colour) .. line(cloth, trim, 5) .. disc(52, 23, 14, trim) .. disc(52, 23, 9, colour) .. beam("M0 -14V130", 6, WOOD) .. disc(0, -16, 7, GOLD[2])
end

function scenery.lantern(radius, colour)
  return scenery.light(0, 0, radius * 3.4, "#ffb84a", 0.7) .. disc(0, 0, radius, colour) .. scenery.light(0, 0, radius, "#ffe98f")
    .. around(10, function() return line(("M0 0H%g"):format(radius), GOLD[2], 1.2, 0.7) end) .. disc(0, 0, radius * 0.32, GOLD[3]) .. disc(0, 0, radius * 0.24, GOLD[1])
end

function scenery.flame(radius)
  local function tongues(share, colour)
    return around(7, function()
      local length = radius * share * chance(0.7, 1.2)
      return shape(("M0 %gQ%g %g %g %gQ%g %g 0 %gZ"):format(-length * 0.36, length * 0.7, -length * 0.4, length, length * 0.25, length * 0.5, length * 0.1, length * 0.36), colour)
    end)
  end
  return scenery.light(0, 0, radius * 2.8, "#ff7a1a", 0.8) .. tongues(1, "#f0481a") .. tongues(0.7, "#ffa02a") .. tongues(0.4, "#fff0a0")
end

function scenery.coin(radius)
  return disc(1, 2.5, radius, GOLD[3]) .. disc(0, 0, radius, pick { GOLD[2], "#ffd24a", "#e8a020" }) .. line(circle(radius * 0.78), GOLD[1], 1.2, 0.8)
    .. shape(box(radius * 0.6, radius * 0.6), GOLD[3])
end

-- Floats on a rope along +x.
function scenery.floats(length, colours)
  return line(("M0 0H%g"):format(length), "#fff", 2) .. times(length // 22, function(i)
    return disc(i * 22, 0, 9, colours[i // 3 % #colours + 1]) .. disc(i * 22, 0, 9, "url(#round)")
  end)
end

return scenery
