-- What Dou Dizhu's pictures are drawn with. A picture is {width, height, drawing}, with its top left at the origin.

local art = require "art"
local draw = require "fish_art"
local tile = require "tile_art"

local pen = {
  at = tile.at, join = tile.join, scatter = tile.scatter,
  shape = draw.shape, line = draw.line, spot = draw.spot, glow = draw.glow, within = draw.within,
  INK = "#2a1630",
}

function pen.svg(picture) return art.svg(table.unpack(picture)) end

function pen.inked(path, colour, width) return tile.inked(path, colour, pen.INK, width or 2.5) end

function pen.disc(x, y, radius, colour, width)
  return ('<circle cx="%g" cy="%g" r="%g" fill="%s" stroke="%s" stroke-width="%g"/>'):format(x, y, radius, colour, pen.INK, width or 2.5)
end

function pen.box(x, y, width, height, radius, colour, rim, rimWidth)
  return ('<rect x="%g" y="%g" width="%g" height="%g" rx="%g" fill="%s" stroke="%s" stroke-width="%g"/>'):format(
    x, y, width, height, radius, colour, rim or "none", rimWidth or 2.5)
end

-- The drawing, and its mirror image about x.
function pen.mirrored(x, drawing) return drawing .. ('<g transform="translate(%g 0) scale(-1 1)">%s</g>'):format(2 * x, drawing) end

-- Fills such as "url(#red)", one for each gloss and one for gold.
pen.paints = art.goldGradient .. pen.join({ "green", "blue", "orange", "red", "violet", "grey" }, function(name)
  return art.down(name, { table.unpack(art.glosses[name], 1, 3) })
end)

-- Bold letters about a point, plain or with a rim.
function pen.text(text, x, y, size, fill, rim, rimWidth)
  local function layer(paint, stroke, width, drop)
    return art.text(x, y + size * 0.37 + drop, size, text, ('fill="%s" stroke="%s" stroke-width="%g" stroke-linejoin="round"'):format(paint, stroke, width))
  end
  rimWidth = rimWidth or size / 5
  return (rim and layer(rim, rim, rimWidth, size / 18) .. layer(rim, rim, rimWidth, 0) or "") .. layer(fill, "none", 0, 0)
end

-- Shining letters in one of the glosses.
function pen.letters(text, x, y, size, gloss)
  local light, middle, _, edge = table.unpack(art.glosses[gloss])
  local id = "letters_" .. gloss
  return art.down(id, { "#fff", light, middle }) .. pen.text(text, x, y, size, "url(#" .. id .. ")", edge)
end

-- The same as a picture that is just large enough, or as wide as given.
function pen.word(text, size, gloss, width)
  width = width or math.floor(size * (utf8.len(text) + 0.4))
  local height = math.floor(size * 1.4)
  return { width, height, pen.letters(text, width / 2, height / 2 - size / 24, size, gloss) }
end

function pen.rays(x, y, radius, count, colour)
  return art.radial("rays", { { colour, 0.9 }, { colour, 0.45 }, { colour, 0 } }) .. pen.within(pen.join(count, function(i)
    local from, to = (i - 0.25) * 2 * math.pi / count, (i + 0.25) * 2 * math.pi / count
    return ("M%g %gl%.1f %.1fL%.1f %.1fZ"):format(x, y, 2 * radius * math.cos(from), 2 * radius * math.sin(from),
      x + 2 * radius * math.cos(to), y + 2 * radius * math.sin(to))
  end), pen.spot(x, y, radius, radius, "url(#rays)"))
end

function pen.blossom(x, y, radius, colour)
  return pen.at(x, y, radius / 20, pen.join(5, function(i)
    return pen.at(0, 0, 1, tile.inked("M0 0C-15 -8 -11 -22 0 -20C11 -22 15 -8 0 0Z", colour, "#c2356b", 1), i * 72)
  end) .. pen.spot(0, 0, 4.5, 4.5, palette.gold))
end

-- A band with folded ends, 120 high.
function pen.ribbon(width, gloss)
  local _, _, dark, edge = table.unpack(art.glosses[gloss])
  local right = width - 56
  return pen.paints .. pen.mirrored(width / 2, tile.inked("M4 40H84V114H4L28 77Z", dark, edge, 3) .. pen.shape("M56 92L84 114V90Z", edge))
    .. tile.inked(("M56 18Q%g -4 %g 18V94Q%g 74 56 94Z"):format(width / 2, right, width / 2), "url(#" .. gloss .. ")", edge, 3)
    .. pen.line(("M62 26Q%g 5 %g 26M62 85Q%g 66 %g 85"):format(width / 2, right - 6, width / 2, right - 6), palette.gold, 3)
end

return pen
