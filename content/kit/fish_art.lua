-- What fish are drawn with. A fish is seen from above, its head at the right, along y = 0 from x = -100 to 100. One draws
-- the side where y is positive, and `both` mirrors it.

local art = require "art"

local draw = {}

function draw.both(side) return side .. '<g transform="scale(1 -1)">' .. side .. "</g>" end

-- The texts of `make(i)`, for i as in a numeric `for`.
function draw.repeated(from, to, step, make)
  local text = ""
  for i = from, to, step do text = text .. make(i) end
  return text
end

-- A smooth closed path through points; one that is {x, y, true} is a corner.
function draw.loop(points)
  local function at(i) return points[(i - 1) % #points + 1] end
  local function handle(i, sign)
    local pull = at(i)[3] and 0 or sign / 6
    return at(i)[1] + (at(i + 1)[1] - at(i - 1)[1]) * pull, at(i)[2] + (at(i + 1)[2] - at(i - 1)[2]) * pull
  end
  local path = ("M%.1f %.1f"):format(at(1)[1], at(1)[2])
  for i = 1, #points do
    local x1, y1 = handle(i, 1)
    local x2, y2 = handle(i + 1, -1)
    path = path .. ("C%.1f %.1f %.1f %.1f %.1f %.1f"):format(x1, y1, x2, y2, at(i + 1)[1], at(i + 1)[2])
  end
  return path .. "Z"
end

-- The same for a shape that is alike on both sides, given from its front to its back.
function draw.outline(side)
  local points = table.move(side, 1, #side, 1, {})
  for i = #side, 1, -1 do
    if side[i][2] ~= 0 then points[#points + 1] = { side[i][1], -side[i][2], side[i][3] } end
  end
  return draw.loop(points)
end

-- A definition is named after what it holds, so that a picture's text doesn't depend on what was drawn before it.
local function idOf(...)
  local text, hash = table.concat({ ... }, " ") .. "\0\0\0\0\0\0\0", 0
  for at = 1, #text - 7, 8 do
    hash = (hash ~ string.unpack("<i8", text, at)) * 0x100000001b3
    hash = hash ~ hash >> 29
  end
  return ("i%x"):format(hash)
end

function draw.shape(path, colour, extra) return ('<path d="%s" fill="%s" %s/>'):format(path, colour, extra or "") end
function draw.line(path, colour, width, opacity)
  return ('<path d="%s" fill="none" stroke="%s" stroke-width="%g" opacity="%g" stroke-linecap="round" stroke-linejoin="round"/>'):format(path, colour, width, opacity or 1)
end
function draw.spot(x, y, rx, ry, colour, opacity)
  return ('<ellipse cx="%g" cy="%g" rx="%g" ry="%g" fill="%s" opacity="%g"/>'):format(x, y, rx, ry, colour, opacity or 1)
end
function draw.placed(x, y, degrees, content) return ('<g transform="translate(%g %g) rotate(%g)">%s</g>'):format(x, y, degrees, content) end
function draw.scaled(by, content) return ('<g transform="scale(%g)">%s</g>'):format(by, content) end
function draw.inked(path, colour, ink, width)
  return draw.shape(path, colour, ('stroke="%s" stroke-width="%g" stroke-linejoin="round"'):format(ink, width or 2))
end
-- A line with a dark rim.
function draw.limb(path, colour, ink, width) return draw.line(path, ink, width + 3) .. draw.line(path, colour, width) end
function draw.within(path, content)
  local id = idOf(path)
  return ('<clipPath id="%s"><path d="%s"/></clipPath><g clip-path="url(#%s)">%s</g>'):format(id, path, id, content)
end
function draw.glow(x, y, radius, colour)
  local id = idOf("glow", colour)
  return art.radial(id, { "#fff", { colour, 0.7 }, { colour, 0.2 }, { colour, 0 } }) .. draw.spot(x, y, radius, radius, "url(#" .. id .. ")")
end

-- A rounded body. colours: its back, its flanks, its edge; marks: drawn on it.
function draw.body(side, colours, marks)
  local back, flank, edge = table.unpack(colours)
  local path, skin, light = draw.outline(side), idOf("skin", back, flank), idOf("light", edge)
  return art.down(skin, { flank, back, back, flank })
    .. art.down(light, { { edge, 0.45 }, { "#fff", 0 }, { "#fff", 0.3 }, { "#fff", 0.05 }, { edge, 0.1 }, { edge, 0.55 } })
    .. draw.shape(path, "url(#" .. skin .. ")") .. draw.within(path, marks or "")
    .. draw.shape(path, "url(#" .. light .. ")") .. draw.line(path, edge, colours.rim or 2.2)
end

-- A fin along +x from the origin. colours: its root, its tip, its edge. With `rays` it is thin and ribbed.
function draw.fin(points, colours, rays)
  local path, id, ribs = draw.loop(points), idOf("fin", colours[1], colours[2]), ""
  for degrees = -60, 60, rays and 12 or 999 do
    if rays then ribs = ribs .. draw.placed(-6, 0, degrees, draw.line("M0 0H140", colours[3], 1, 0.35)) end
  end
  return art.across(id, { colours[1], colours[2] }) .. draw.shape(path, "url(#" .. id .. ")", rays and 'opacity="0.92"')
    .. draw.within(path, ribs) .. draw.line(path, colours[3], colours.rim or 1.8)
end

function draw.fan(length, width) return { { 0, -width * 0.2, true }, { length * 0.75, -width * 0.5 }, { length, 0 }, { length * 0.75, width * 0.5 }, { 0, width * 0.2, true } } end
function draw.blade(length, width) return { { 0, -width / 2, true }, { length * 0.55, -width * 0.35 }, { length, width * 0.45, true }, { length * 0.5, width * 0.35 }, { 0, width / 2, true } } end
function draw.fork(length, width, notch)
  return { { 0, -5, true }, { length * 0.45, -width * 0.36 }, { length, -width / 2, true }, { length * (notch or 0.55), 0 },
           { length, width / 2, true }, { length * 0.45, width * 0.36 }, { 0, 5, true } }
end

function draw.eye(x, y, size, iris)
  return draw.spot(x, y, size + 1.3, size + 1.3, "#10203a") .. draw.spot(x, y, size, size, iris or "#fff")
    .. draw.spot(x + size * 0.2, y + size * 0.15, size * 0.62, size * 0.62, "#0a1020") .. draw.spot(x + size * 0.4, y - size * 0.15, size * 0.24, size * 0.24, "#fff")
end

-- A band across the body that bulges toward the head.
function draw.band(x, width, colour, rim)
  local path = ("M%g -80Q%g 0 %g 80"):format(x - 14, x + 14, x - 14)
  return (rim and draw.line(path, rim, width + 5) or "") .. draw.line(path, colour, width)
end

function draw.scales(from, to, size, colour, opacity)
  local path, column = "", 0
  for x = from, to, size * 0.8 do
    column = column + 1
    for y = -64 + column % 2 * size / 2, 64, size do path = path .. ("M%g %gq%g %g 0 %g"):format(x, y, -size * 0.8, size / 2, size) end
  end
  return draw.line(path, colour, 1, opacity or 0.35)
end

-- The length of the grid that a fish is drawn on, with room for its fins.
draw.LENGTH = 220

-- A fish at rest, as large as fits into a box. A flat one has room above and below up to `leastHeight`. Also returns the
-- picture's width and height.
function draw.still(fish, mostWidth, mostHeight, leastHeight)
  local scale = math.min(mostWidth / draw.LENGTH, (mostHeight or math.huge) / fish.height)
  local width, height = math.floor(draw.LENGTH * scale + 0.01), math.max(math.floor(fish.height * scale + 0.01), leastHeight or 0)
  return art.svg(width, height, ('<g transform="translate(%g %g) scale(%g)">%s</g>'):format(
    width / 2, height / 2, scale * 0.97, fish.picture(0, 0))), width, height
end

return draw
