-- The three shells of the mermaid's shop: how they are drawn, how they rest, and how one opens.

local art = require "art"
local ink = require "ink"
local rig = require "rig"
local solid, line, fill, spot, at = ink.solid, ink.line, ink.fill, ink.spot, ink.at

local shells = {}

-- From the cheapest on. `opening` is when the lid has sprung open, in the class's time.
shells.KINDS = {
  { name = "珊瑚贝", lobes = 7, colour = "#ff7f8e", band = "#ffd0c8", rim = "#ffe9dc", opening = 2.88, size = 1.1 },
  { name = "月光贝", lobes = 9, colour = "#7a86f5", band = "#c9d2ff", rim = "#e8f0ff", studs = { 4, "#eaf4ff" }, opening = 2.58, size = 1.18 },
  { name = "龙宫贝", lobes = 9, colour = "#f2a31c", band = "#ffe28a", rim = "#fff6cf", studs = { 5.5, ink.RUBY }, opening = 2.68, size = 1.28 },
}
shells.NACRE = "#ffeaf6"

local WIDTH, LIP = 98, 15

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

-- The upper half from outside: it arches from its knob at the back down to the wavy lip.
local function lid(kind)
  local lip, knob = arc(kind.lobes, WIDTH, -LIP), { 0, -70 }
  local path = ("M%g 0C%g -62 -44 -84 0 -84C44 -84 %g -62 %g 0"):format(-WIDTH, -WIDTH, WIDTH, WIDTH)
  local backward = each(#lip, function(i) return lip[#lip + 1 - i] end)
  return solid(path .. waves(backward) .. "Z", kind.colour, bands(lip, { 0.42, 0.66, 0.88 }, knob, kind.band) .. ribs(lip, knob, ink.dark(kind.colour, 0.7), 3, 0.9)
      .. studs(kind, lip, knob, 0.77) .. spot(-38, -56, 26, 10, "#ffffff", 0.5))
    .. at(0, -80, 0, ink.metal(ink.even "0,-12 13,-8 16,6! 0,9", ink.GOLD) .. ink.gem(0, -3, 6, kind.band))
end

local function bowl(kind)
  local lip = arc(kind.lobes, WIDTH, -LIP)
  local path = ("M%g 0"):format(-WIDTH) .. waves(lip) .. ("C%g 50 46 70 0 70C-46 70 %g 50 %g 0Z"):format(WIDTH - 4, 4 - WIDTH, -WIDTH)
  return solid(path, kind.colour, bands(lip, { 0.72, 0.4 }, { 0, 84 }, kind.band) .. ribs(lip, { 0, 78 }, ink.dark(kind.colour, 0.7), 3, 0.86))
    .. line(("M%g 0"):format(-WIDTH) .. waves(lip), kind.rim, 4)
end

-- The upper half from inside, as it stands up behind the pearl.
local function inside(kind)
  local edge = arc(kind.lobes, 103, 126, 0.04)
  local path = "M0 14L" .. ("%.1f %.1f"):format(edge[1][1], edge[1][2]) .. lobed(edge, 1.14) .. "Z"
  return solid(path, kind.colour) .. at(0, -4, 0, solid(path, shells.NACRE, bands(edge, { 0.5, 0.78 }, { 0, 10 }, "#ffc9ea") .. ribs(edge, { 0, 10 }, "#c48ad0", 2.2, 0.94)
      .. spot(-30, -70, 26, 34, "#ffffff", 0.5) .. spot(34, -52, 22, 30, "#bff4ff", 0.5)), 0.86)
end

local mouth = solid(ink.oval(0, 2, WIDTH - 5, 19), "#ff9cc4", spot(0, 8, 70, 12, "#ffe0ee", 0.8))

-- A pearl that fills a picture of that radius.
function shells.pearl(radius, colour, extra)
  return ink.solid(ink.oval(0, 0, radius), colour, spot(radius * 0.3, radius * 0.4, radius * 0.6, radius * 0.45, ink.light(colour, 0.7), 0.4) .. (extra or ink.nothing)
      .. spot(-radius * 0.36, -radius * 0.42, radius * 0.3, radius * 0.2, "#ffffff", 0.95) .. spot(-radius * 0.02, -radius * 0.62, radius * 0.1, radius * 0.07, "#ffffff", 0.9))
end

local pearl = shells.pearl(27, "#fff4ff")
local halo = ink.glow(0, 0, 150, "#fff0b0")

function shells.figure(kind)
  return rig.figure {
    { name = "inside", at = { 0, -2 }, z = -3, hidden = true, art = inside(kind) },
    { name = "mouth", z = -2, art = mouth },
    { name = "light", at = { 0, -30 }, z = -1, light = true, hidden = true, art = halo },
    { name = "pearl", at = { 0, -16 }, z = 0, hidden = true, art = pearl },
    { name = "bowl", z = 1, art = bowl(kind) },
    { name = "lid", z = 2, art = lid(kind) },
  }
end

-- Wide open, as a picture of its own: what is behind the pearl, and what is before it.
function shells.open(kind) return at(0, -2, 0, inside(kind)) .. mouth, bowl(kind) end

-- Clips

local function trembling(from, to)
  local keys = { { 0, 0 }, { from, 0 } }
  for time = from + 0.05, to, 0.05 do keys[#keys + 1] = { time, (#keys % 2 == 0 and 1 or -1) * (1 + 5 * (time - from) / (to - from)) } end
  keys[#keys + 1] = { to + 0.05, 0 }
  return keys
end

-- Each drives all that the other does. A shell that opens flies by `way` first, trembles, lets out some light, and springs
-- open. `path` leads to its parts.
function shells.clips(kind, path, way)
  local whole, size, d = path .. "/whole", kind.size, kind.opening
  local function part(name) return whole .. "/" .. name end
  local function shows(name, from) return track(part(name), "active", from and { { 0, 0 }, { from, 0 }, { from + 0.01, 1 } } or { { 0, 0 } }) end
  return {
    { name = "idle", wrap = "Loop", length = 3.2, tracks = {
      track(whole, "position", { { 0, 0, 0, 0 }, { 1.6, 0, 7, 0 }, { 3.2, 0, 0, 0 } }, "InOutSine"), track(whole, "scale", { { 0, size, size, 1 } }), track(whole, "rotation.z", { { 0, 0 } }),
      track(part "lid", "position.y", { { 0, 0 }, { 2.2, 0 }, { 2.35, 7 }, { 2.5, 0 }, { 2.65, 5 }, { 2.8, 0 } }), track(part "lid", "scale", { { 0, 1, 1, 1 } }), track(part "lid", "active", { { 0, 1 } }),
      track(part "inside", "scale", { { 0, 1, 1, 1 } }), track(part "light", "scale", { { 0, 1, 1, 1 } }), shows "inside", shows "light", shows "pearl",
    } },
    { name = "open", wrap = "Hold", length = d + 0.4, tracks = {
      track(whole, "position", { { 0, 0, 0, 0 }, { 0.16, 0, -14, 0 }, { 0.8, way, 10, 0 }, { d - 0.5, way, 10, 0 }, { d - 0.3, way, -6, 0 } }, "InOutSine"),
      track(whole, "scale", { { 0, size, size, 1 }, { 0.16, size * 1.08, size * 0.9, 1 }, { 0.8, 1.55, 1.55, 1 }, { d - 0.5, 1.65, 1.5, 1 }, { d - 0.34, 1.6, 1.8, 1 }, { d - 0.1, 1.7, 1.7, 1 } }),
      track(whole, "rotation.z", trembling(0.9, d - 0.6)),
      track(part "lid", "position.y", { { 0, 0 }, { 0.95, 0 }, { 1.1, 9 }, { 1.22, 1 }, { 1.45, 13 }, { 1.6, 2 }, { d - 0.55, 0 }, { d - 0.36, 44 } }),
      track(part "lid", "scale", { { 0, 1, 1, 1 }, { d - 0.55, 1, 1, 1 }, { d - 0.36, 1.06, 0.12, 1 } }),
      track(part "lid", "active", { { 0, 1 }, { d - 0.36, 1 }, { d - 0.35, 0 } }),
      track(part "inside", "scale", { { 0, 1.06, 0.1, 1 }, { d - 0.36, 1.06, 0.1, 1 }, { d - 0.16, 0.98, 1.12, 1 }, { d, 1, 1, 1 } }),
      track(part "light", "scale", { { 0, 0.1, 0.1, 1 }, { 0.95, 0.3, 0.2, 1 }, { d - 0.5, 0.8, 0.5, 1 }, { d, 1.9, 1.9, 1 } }),
      shows("inside", d - 0.36), shows("light", 0.95), shows("pearl", d - 0.4),
    } },
  }
end

return shells
