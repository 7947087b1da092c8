-- What figures are drawn with. Each function gives a drawing: SVG that knows its own extent. Drawings are joined with
-- `..`, the later in front. As in SVG, y points down and turns go with the clock. The light comes from above.

local art = require "art"
local loop = require("fish_art").loop

local ink = {
  GOLD = "#ffc533", SILVER = "#c9d6e8", STEEL = "#8798b5", BONE = "#f4ecd4", WOOD = "#8a4a22", SKIN = "#ffcf9f",
  JADE = "#35d49a", RUBY = "#f0303c", BLACK = "#2a2740", WHITE = "#f7f8ff", LINE = "#1d1026",
}

local RIM = 2.2

-- Colours

local function channels(colour) return tonumber(colour:sub(2, 3), 16), tonumber(colour:sub(4, 5), 16), tonumber(colour:sub(6, 7), 16) end

function ink.mix(from, to, share)
  local a, b = { channels(from) }, { channels(to) }
  return ("#%02x%02x%02x"):format(table.unpack(each(3, function(i) return math.floor(a[i] + (b[i] - a[i]) * share + 0.5) end)))
end

function ink.light(colour, share) return ink.mix(colour, "#fffbe6", share or 0.45) end

-- Shadows are deeper in colour, not greyer.
function ink.dark(colour, share)
  local r, g, b = channels(colour)
  local deep = ("#%02x%02x%02x"):format(r * r // 400, g * g * g // 160000, math.min(b * b // 400 + 14, 255))
  return ink.mix(colour, deep, share or 0.5)
end

function ink.edge(colour) return ink.mix(ink.dark(colour, 1), ink.LINE, 0.62) end

-- Drawings

local Drawing = {}

local function drawing(svg, left, top, right, bottom)
  return setmetatable({ svg = svg, left = left or math.huge, top = top or math.huge, right = right or -math.huge, bottom = bottom or -math.huge }, Drawing)
end

ink.nothing = drawing ""

-- Plain SVG text may be joined in too, but doesn't add to the extent. False and nil are nothing, but a
-- chain mustn't end in two of them.
function Drawing.__concat(a, b)
  a, b = type(a) == "table" and a or drawing(a or ""), type(b) == "table" and b or drawing(b or "")
  return drawing(a.svg .. b.svg, math.min(a.left, b.left), math.min(a.top, b.top), math.max(a.right, b.right), math.max(a.bottom, b.bottom))
end

local NUMBERS_OF = { m = 2, l = 2, h = 1, v = 1, c = 6, s = 4, q = 4, t = 2, a = 7, z = 0 }

-- The extent of a path's points, as left, top, right and bottom. Most paths are drawn several times over.
local extents = {}
local function extentOf(path)
  if extents[path] then return table.unpack(extents[path]) end
  local left, top, right, bottom = math.huge, math.huge, -math.huge, -math.huge
  local x, y, startX, startY = 0, 0, 0, 0
  for command, text in path:gmatch "([MLHVCSQTAZmlhvcsqtaz])([^MLHVCSQTAZmlhvcsqtaz]*)" do
    local kind, n = command:lower(), {}
    for number in text:gmatch "%-?%d*%.?%d+" do n[#n + 1] = tonumber(number) end
    if kind == "z" then x, y = startX, startY end
    local count = NUMBERS_OF[kind]
    for first = 1, #n, math.max(count, 1) do
      local baseX, baseY = kind == command and x or 0, kind == command and y or 0
      local extra = kind == "a" and 2 * math.max(n[first], n[first + 1]) or 0
      for i = first + (kind == "a" and 5 or 0), first + count - 1, 2 do
        x, y = kind == "v" and x or baseX + n[i], kind == "h" and y or baseY + n[kind == "v" and i or i + 1]
        left, right = math.min(left, x - extra), math.max(right, x + extra)
        top, bottom = math.min(top, y - extra), math.max(bottom, y + extra)
      end
      if kind == "m" and first == 1 then startX, startY = x, y end
    end
  end
  extents[path] = { left, top, right, bottom }
  return left, top, right, bottom
end

-- The drawing of `svg`, which lies within `margin` of the points of a path.
local function along(path, margin, svg)
  local left, top, right, bottom = extentOf(path)
  return drawing(svg, left - margin, top - margin, right + margin, bottom + margin)
end

-- The same text always gets the same id, so that a picture that hasn't changed is taken from the cache.
local ids = {}
local function idOf(text)
  if ids[text] then return ids[text] end
  local hash = 0
  for i = 1, #text - 3, 4 do
    local a, b, c, d = text:byte(i, i + 3)
    hash = (hash * 131 + a) % 0x7fffffffffff
    hash = (hash * 131 + b) % 0x7fffffffffff
    hash = (hash * 131 + c) % 0x7fffffffffff
    hash = (hash * 131 + d) % 0x7fffffffffff
  end
  for i = #text - #text % 4 + 1, #text do hash = (hash * 131 + text:byte(i)) % 0x7fffffffffff end
  ids[text] = ("k%x"):format(hash)
  return ids[text]
end

local function gradient(kind, attributes, stops)
  local text = table.concat(each(stops, function(stop)
    return ('<stop offset="%g" stop-color="%s" stop-opacity="%g"/>'):format(stop[1], stop[2], stop[3] or 1)
  end))
  local id = idOf(kind .. text)
  return ('<%s id="%s" %s>%s</%s>'):format(kind, id, attributes, text, kind), ("url(#%s)"):format(id)
end

-- Paths

local function pointsOf(text)
  local points = {}
  for x, y, corner in text:gmatch "(%S+),([^%s!]+)(!?)" do points[#points + 1] = { tonumber(x), tonumber(y), corner == "!" } end
  return points
end

-- A smooth closed path through "0,-40 30,0! 0,40 ...", where "!" makes a corner.
function ink.blob(text) return loop(pointsOf(text)) end

-- The same for a shape that is alike left and right, of which the right half is given from top to bottom.
function ink.even(text)
  local points = pointsOf(text)
  for i = #points, 1, -1 do
    if points[i][1] ~= 0 then points[#points + 1] = { -points[i][1], points[i][2], points[i][3] } end
  end
  return loop(points)
end

function ink.oval(x, y, rx, ry)
  ry = ry or rx
  local a, b = rx * 0.5523, ry * 0.5523
  return ("M%.2f %.2f" .. ("c%.2f %.2f %.2f %.2f %.2f %.2f"):rep(4) .. "Z"):format(x - rx, y,
    0, -b, rx - a, -ry, rx, -ry, a, 0, rx, ry - b, rx, ry, 0, b, a - rx, ry, -rx, ry, -a, 0, -rx, b - ry, -rx, -ry)
end

-- A rounded rectangle about the origin.
function ink.box(width, height, radius)
  local x, y, r = width / 2, height / 2, radius
  return ("M%g %gH%gQ%g %g %g %gV%gQ%g %g %g %gH%gQ%g %g %g %gV%gQ%g %g %g %gZ"):format(r - x, -y, x - r, x, -y, x, r - y, y - r, x, y, x - r, y, r - x, -x, y, -x, y - r, r - y, -x, -y, r - x, -y)
end

-- A limb that hangs from the origin, with round ends of those half widths.
function ink.limb(length, top, bottom, bulge)
  return ink.even(("0,%g %g,%g %g,%g %g,%g 0,%g"):format(-top, top, -top * 0.15, (top + bottom) / 2 + (bulge or 1), length / 2,
    bottom, length + bottom * 0.15, length + bottom))
end

-- A tongue of flame, a feather or a lock of hair that points up from the origin, and leans by `bend`.
function ink.tongue(length, width, bend)
  bend = bend or 0
  return ink.blob(("0,%g %g,%g %g,%g %g,%g! %g,%g %g,%g"):format(width * 0.15, width / 2, -length * 0.25, width * 0.28 + bend * 0.3, -length * 0.62,
    bend, -length, bend * 0.15 - width * 0.34, -length * 0.62, -width / 2, -length * 0.25))
end

-- Flat things

function ink.fill(path, colour, opacity) return along(path, 0, ('<path d="%s" fill="%s" fill-opacity="%g"/>'):format(path, colour, opacity or 1)) end

function ink.line(path, colour, width, opacity)
  return along(path, width / 2, ('<path d="%s" fill="none" stroke="%s" stroke-width="%g" stroke-opacity="%g" stroke-linecap="round" stroke-linejoin="round"/>'):format(
    path, colour, width, opacity or 1))
end

function ink.spot(x, y, rx, ry, colour, opacity) return ink.fill(ink.oval(x, y, rx, ry), colour, opacity) end

function ink.glow(x, y, radius, colour, opacity)
  local definition, paint = gradient("radialGradient", "", { { 0, ink.light(colour, 0.7) }, { 0.3, colour, 0.7 }, { 0.65, colour, 0.2 }, { 1, colour, 0 } })
  return definition .. ink.spot(x, y, radius, radius, paint, opacity)
end

-- Fades from a colour at the top to another, or to nothing, at the bottom.
function ink.wash(path, top, bottom)
  local definition, paint = gradient("linearGradient", 'x2="0" y2="1"', { { 0, top }, { 0.45, bottom and ink.mix(top, bottom, 0.5) or top, bottom and 1 or 0.85 }, { 1, bottom or top, bottom and 1 or 0 } })
  return definition .. ink.fill(path, paint)
end

function ink.text(x, y, size, words, colour)
  return art.text(x, y + size * 0.36, size, words, ('fill="%s"'):format(colour)) .. ink.nothing
end

-- Only what lies within the path.
function ink.within(path, content)
  local id = idOf(path)
  return along(path, 0, ('<clipPath id="%s"><path d="%s"/></clipPath><g clip-path="url(#%s)">%s</g>'):format(id, path, id, (content .. ink.nothing).svg))
end

-- Round things

-- The shade is two faint strokes, since a blur takes a hundred times as long to draw.
local function shaded(path, colour, stops, marks, shine)
  local extent = along(path, 0, "")
  local depth = math.min(math.min(extent.right - extent.left, extent.bottom - extent.top) * 0.13, 8)
  local definition, paint = gradient("linearGradient", 'x2="0.25" y2="1"', stops)
  local function rim(shift, width, tint, opacity)
    return ('<path d="%s" fill="none" stroke="%s" stroke-width="%.2f" stroke-opacity="%g" stroke-linejoin="round" transform="translate(0 %.2f)"/>'):format(path, tint, width, opacity, shift)
  end
  return definition .. ink.fill(path, paint)
    .. ink.within(path, marks .. ink.nothing .. rim(-depth * 0.6, depth * 2, ink.dark(colour, 0.9), 0.2) .. rim(-depth * 0.4, depth * 1.2, ink.dark(colour, 0.9), 0.26)
      .. rim(RIM * 0.6 + depth * 0.14, 1 + depth * 0.22, ink.light(colour, 0.75), shine))
    .. ink.line(path, ink.edge(colour), math.min(RIM, 1 + depth * 0.5))
end

-- Skin, cloth, fur: shaded and outlined. `marks` are drawn on it.
function ink.solid(path, colour, marks)
  return shaded(path, colour, { { 0, ink.light(colour, 0.28) }, { 0.45, colour }, { 1, ink.dark(colour, 0.3) } }, marks, 0.45)
end

-- A young skin, whose shadows are warm.
function ink.flesh(path, colour, marks)
  local shade = ink.mix(colour, "#f0906a", 0.55)
  return ink.wash(path, ink.light(colour, 0.5), ink.mix(colour, shade, 0.35)) .. ink.within(path, marks .. ink.line(path, shade, 5, 0.35)) .. ink.line(path, ink.edge(shade), 2)
end

function ink.metal(path, colour, marks)
  return shaded(path, colour, { { 0, ink.light(colour, 0.8) }, { 0.38, colour }, { 0.62, ink.dark(colour, 0.36) }, { 0.85, ink.light(colour, 0.2) }, { 1, colour } }, marks, 0.8)
end

-- A rope, a pole, a whisker: an outlined line.
function ink.cord(path, colour, width)
  return ink.line(path, ink.edge(colour), width + 3) .. ink.line(path, ink.dark(colour, 0.25), width)
    .. ink.at(-width * 0.1, -width * 0.1, 0, ink.line(path, colour, width * 0.68) .. ink.line(path, ink.light(colour), width * 0.22, 0.8))
end

function ink.gem(x, y, radius, colour)
  local definition, paint = gradient("radialGradient", 'cx="0.55" cy="0.75" r="0.7"', { { 0, ink.light(colour, 0.6) }, { 0.5, colour }, { 1, ink.dark(colour, 0.8) } })
  return definition .. ink.spot(x, y, radius + 1.2, radius + 1.2, ink.edge(colour)) .. ink.spot(x, y, radius, radius, paint)
    .. ink.spot(x - radius * 0.28, y - radius * 0.42, radius * 0.36, radius * 0.26, "#ffffff", 0.9)
end

-- A gem in a gold setting.
function ink.jewel(x, y, radius, colour) return ink.metal(ink.oval(x, y, radius * 1.45), ink.GOLD) .. ink.gem(x, y, radius, colour) end

-- Three tongues, each lighter than the last.
function ink.flame(length, width, colour, bend)
  bend = bend or width * 0.3
  return ink.fill(ink.tongue(length, width, bend), ink.dark(colour, 0.15), 0.92) .. ink.fill(ink.tongue(length * 0.76, width * 0.7, -bend * 0.3), ink.light(colour, 0.3))
    .. ink.fill(ink.tongue(length * 0.45, width * 0.42, bend * 0.2), ink.light(colour, 0.85))
end

-- Arranging

-- `scale` is one number or {x, y}.
function ink.at(x, y, turn, content, scale)
  content = content .. ink.nothing
  local sx, sy = table.unpack(type(scale) == "table" and scale or { scale or 1, scale or 1 })
  local result = drawing(('<g transform="translate(%.2f %.2f) rotate(%.2f) scale(%g %g)">%s</g>'):format(x, y, turn, sx, sy, content.svg))
  if content.left > content.right then return result end
  local cos, sin = math.cos(math.rad(turn)), math.sin(math.rad(turn))
  for _, px in ipairs { content.left * sx, content.right * sx } do
    for _, py in ipairs { content.top * sy, content.bottom * sy } do
      local cornerX, cornerY = x + px * cos - py * sin, y + px * sin + py * cos
      result = result .. drawing("", cornerX, cornerY, cornerX, cornerY)
    end
  end
  return result
end

-- It and its mirror image on the left.
function ink.both(right) return ink.at(0, 0, 0, right, { -1, 1 }) .. right end

-- The drawings of `make(i)` from 1 to a count, or of `make(item, i)` over a list.
function ink.all(over, make)
  local result = ink.nothing
  for _, item in ipairs(each(over, make)) do result = result .. item end
  return result
end

-- So many copies, turned about the origin from one angle to another; without angles, all the way round.
function ink.fan(count, content, from, to)
  return ink.all(count, function(i) return ink.at(0, 0, from and from + (to - from) * (i - 1) / (count - 1) or 360 * i / count, content) end)
end

-- Rows of scales over a rectangle, as marks.
function ink.scales(left, top, right, bottom, size, colour, opacity)
  local path, row = "", 0
  for y = top, bottom, size * 0.62 do
    row = row + 1
    for x = left - row % 2 * size / 2, right, size do path = path .. ("M%.1f %.1fq%.1f %.1f %.1f 0"):format(x, y, size / 2, size * 1.1, size) end
  end
  return ink.line(path, colour, 1.2, opacity or 0.55)
end

-- A drawing about the middle of a picture of that size.
function ink.framed(content, width, height, border) return art.centred(width, height, content.svg, border) end

-- A drawing as a picture of its own, `sharpness` pixels to a step. Also returns what it covers: left, top, width, height.
function ink.picture(content, sharpness)
  local left, top = math.floor(content.left) - 2, math.floor(content.top) - 2
  local width, height = math.ceil(content.right) + 2 - left, math.ceil(content.bottom) + 2 - top
  return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="%d %d %d %d" preserveAspectRatio="none">%s</svg>'):format(
    math.ceil(width * sharpness), math.ceil(height * sharpness), left, top, width, height, content.svg), left, top, width, height
end

return ink
