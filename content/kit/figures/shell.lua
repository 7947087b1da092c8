-- Shells, closed and open, with ribs, bands and a wavy lip.

local ink = require "ink"
local solid, line, spot, at = ink.solid, ink.line, ink.spot, ink.at

local shell = {}

local WIDTH, LIP, NACRE = 98, 15, "#ffeaf6"

-- Points on an arc about the origin, from the left over the top or the bottom to the right.
local function arc(count, rx, ry, tilt)
  tilt = tilt or 0
  return each(count + 1, function(i)
    local angle = math.pi + tilt - (math.pi + 2 * tilt) * (i - 1) / count
    return { rx * math.cos(angle), -ry * math.sin(angle) }
  end)
end

-- The wavy line in which the two halves meet, from its first point on.
local function waves(points)
  local path = ""
  for i = 2, #points do
    local a, b = points[i - 1], points[i]
    path = path .. ("Q%.1f %.1f %.1f %.1f"):format((a[1] + b[1]) / 2, (a[2] + b[2]) / 2 + math.abs(b[1] - a[1]) * 0.34, b[1], b[2])
  end
  return path
end

-- Joined by lobes that reach outward by that share.
local function lobed(points, bulge)
  local path = ""
  for i = 2, #points do
    local a, b = points[i - 1], points[i]
    path = path .. ("Q%.1f %.1f %.1f %.1f"):format((a[1] + b[1]) / 2 * bulge, (a[2] + b[2]) / 2 * bulge, b[1], b[2])
  end
  return path
end

local function ribs(points, from, colour, width, bend)
  return ink.all(#points - 2, function(i)
    local x, y = points[i + 1][1], points[i + 1][2]
    return line(("M%g %gQ%.1f %.1f %.1f %.1f"):format(from[1], from[2], x * bend, (from[2] + y) / 2, x, y), colour, width, 0.55)
  end)
end

-- Bands that follow the lobes, as a shell grows.
local function bands(points, shares, from, colour)
  return ink.all(shares, function(share)
    local inner = each(points, function(point) return { from[1] + (point[1] - from[1]) * share, from[2] + (point[2] - from[2]) * share } end)
    return line(("M%.1f %.1f"):format(inner[1][1], inner[1][2]) .. lobed(inner, 1.06), colour, 7, 0.5)
  end)
end

-- Gems on the crests of the ribs.
local function studs(kind, points, from, share)
  if not kind.studs then return ink.nothing end
  local radius, colour = table.unpack(kind.studs)
  return ink.all(#points - 2, function(i)
    local point = points[i + 1]
    return ink.gem(from[1] + (point[1] - from[1]) * share, from[2] + (point[2] - from[2]) * share, radius, colour)
  end)
end

-- Both halves are drawn about the middle of their lip. `kind` has the number of `lobes`, the colours `colour`, `band` and
-- `rim`, and perhaps `studs`, the radius and the colour of the gems on the ribs.

-- The upper half from outside: it arches from its knob at the back down to the wavy lip. `marks` are drawn on it.
function shell.lid(kind, marks)
  local lip, knob = arc(kind.lobes, WIDTH, -LIP), { 0, -70 }
  local path = ("M%g 0C%g -62 -44 -84 0 -84C44 -84 %g -62 %g 0"):format(-WIDTH, -WIDTH, WIDTH, WIDTH)
  local backward = each(#lip, function(i) return lip[#lip + 1 - i] end)
  return solid(path .. waves(backward) .. "Z", kind.colour, bands(lip, { 0.42, 0.66, 0.88 }, knob, kind.band) .. ribs(lip, knob, ink.dark(kind.colour, 0.7), 3, 0.9)
      .. studs(kind, lip, knob, 0.77) .. spot(-38, -56, 26, 10, "#ffffff", 0.5) .. marks)
    .. at(0, -80, 0, ink.metal(ink.even "0,-12 13,-8 16,6! 0,9", ink.GOLD) .. ink.gem(0, -3, 6, kind.band))
end

function shell.bowl(kind)
  local lip = arc(kind.lobes, WIDTH, -LIP)
  local path = ("M%g 0"):format(-WIDTH) .. waves(lip) .. ("C%g 50 46 70 0 70C-46 70 %g 50 %g 0Z"):format(WIDTH - 4, 4 - WIDTH, -WIDTH)
  return solid(path, kind.colour, bands(lip, { 0.72, 0.4 }, { 0, 84 }, kind.band) .. ribs(lip, { 0, 78 }, ink.dark(kind.colour, 0.7), 3, 0.86))
    .. line(("M%g 0"):format(-WIDTH) .. waves(lip), kind.rim, 4)
end

-- The upper half from inside, as it stands up behind the pearl.
function shell.inside(kind)
  local edge = arc(kind.lobes, 103, 126, 0.04)
  local path = "M0 14L" .. ("%.1f %.1f"):format(edge[1][1], edge[1][2]) .. lobed(edge, 1.14) .. "Z"
  return solid(path, kind.colour) .. at(0, -4, 0, solid(path, NACRE, bands(edge, { 0.5, 0.78 }, { 0, 10 }, "#ffc9ea") .. ribs(edge, { 0, 10 }, "#c48ad0", 2.2, 0.94)
      .. spot(-30, -70, 26, 34, "#ffffff", 0.5) .. spot(34, -52, 22, 30, "#bff4ff", 0.5)), 0.86)
end

shell.mouth = solid(ink.oval(0, 2, WIDTH - 5, 19), "#ff9cc4", spot(0, 8, 70, 12, "#ffe0ee", 0.8))

-- A pearl that fills a picture of that radius.
function shell.pearl(radius, colour, extra)
  return ink.solid(ink.oval(0, 0, radius), colour, spot(radius * 0.3, radius * 0.4, radius * 0.6, radius * 0.45, ink.light(colour, 0.7), 0.4) .. (extra or ink.nothing)
      .. spot(-radius * 0.36, -radius * 0.42, radius * 0.3, radius * 0.2, "#ffffff", 0.95) .. spot(-radius * 0.02, -radius * 0.62, radius * 0.1, radius * 0.07, "#ffffff", 0.9))
end

return shell
