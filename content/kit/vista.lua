-- What the scenery of the rooms with depth is painted with: a ground that recedes, and things that stand on it, drawn
-- upward from the origin. Everything returns SVG text; seabed.lua has the plain shapes and the chance.
local art, s = require "art", require "seabed"
local at, chance, line, pick, shape, times = s.at, s.chance, s.line, s.pick, s.shape, s.times

local vista = {}

local ROUND = [[<radialGradient id="round" cx="0.36" cy="0.3" r="0.75"><stop stop-color="#fff" stop-opacity="0.28"/>
  <stop offset="0.5" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#001030" stop-opacity="0.5"/></radialGradient>]]
  .. art.across("column", { { "#000", 0.25 }, { "#fff", 0.22 }, { "#fff", 0 }, { "#001", 0.2 }, { "#001", 0.55 } })

-- The part `frame` = {left, top, width, height} of a drawing; without one, a whole painting.
function vista.picture(parts, frame, scale)
  local left, top, width, height = table.unpack(frame or { 0, 0, 1600, 900 })
  scale = scale or 1
  return art.svg(width * scale // 1, height * scale // 1,
    ROUND .. ('<g transform="scale(%g) translate(%g %g)">%s</g>'):format(scale, -left, -top, table.concat(parts)))
end

function vista.rect(x, y, width, height) return ("M%.1f %.1fh%.1fv%.1fh%.1fZ"):format(x, y, width, height, -width) end
function vista.oval(x, y, rx, ry) return ("M%.1f %.1fa%.1f %.1f 0 1 0 %.1f 0a%.1f %.1f 0 1 0 %.1f 0Z"):format(x - rx, y, rx, ry, 2 * rx, rx, ry, -2 * rx) end
function vista.mirrored(body) return body .. '<g transform="translate(1600 0) scale(-1 1)">' .. body .. "</g>" end
function vista.squashed(by, body) return ('<g transform="scale(1 %g)">%s</g>'):format(by, body) end
local rect, oval = vista.rect, vista.oval

-- Colours from `top` to `bottom`, across everything.
function vista.band(id, top, bottom, colours) return art.down(id, colours) .. shape(rect(-400, top, 2400, bottom - top), "url(#" .. id .. ")") end

function vista.light(x, y, rx, ry, colour, opacity)
  local id = "light" .. colour:sub(2)
  return art.radial(id, { colour, { colour, 0.5 }, { colour, 0.15 }, { colour, 0 } }) .. shape(oval(x, y, rx, ry), "url(#" .. id .. ")", opacity)
end

function vista.vignette(colour)
  return art.radial("rim", { { colour, 0 }, { colour, 0 }, { colour, 0.08 }, { colour, 0.6 } }) .. shape(oval(800, 430, 1150, 680), "url(#rim)")
end

-- Shafts of light from the top left.
function vista.rays(colour, opacity)
  return art.down("ray", { { colour, opacity }, { colour, 0 } }) .. times(7, function(i)
    local x, width = 60 + i * 150 + chance(-40, 40), chance(30, 80)
    return times(3, function(j) return shape(("M%.0f -20h%.0fl%.0f 760h%.0fZ"):format(x - j * 7, width + j * 14, 330 + j * 8, -width * 2 - j * 30), "url(#ray)", 0.4) end)
  end)
end

-- A line of hills or rocks about the height `y`, filled down to `bottom`.
function vista.ridge(y, swing, step, bottom, colour)
  return shape(("M-400 %d"):format(bottom) .. times(2400 // step + 2, function(i) return ("L%.0f %.0f"):format(-400 + (i - 1) * step + chance(-step, step) / 3, y + chance(-swing, swing)) end)
    .. ("V%dZ"):format(bottom), colour)
end

-- A ground whose lines meet at the height `horizon`. Its `far` is 1 at the painting's lower edge.
function vista.ground(horizon)
  local ground = {}
  function ground.point(x, far) return 800 + x / far, horizon + (900 - horizon) / far end
  function ground.stand(x, far, body)
    local px, py = ground.point(x, far)
    return at(px, py, body, 0, 1 / far)
  end
  function ground.patch(x, far, width, length)
    return "M" .. times({ { 0, 0 }, { width, 0 }, { width, length }, { 0, length } }, function(corner) return ("%.1f %.1f "):format(ground.point(x + corner[1], far + corner[2])) end) .. "Z"
  end
  -- Slabs up to the distance `last`; `make(path, x, far)` draws one.
  function ground.slabs(width, length, last, make)
    return times(math.ceil((last - 0.9) / length), function(row)
      local far = 0.9 + (row - 1) * length
      local half = math.ceil(1150 * (far + length) / width)
      return times(2 * half, function(column)
        local x = (column - half - 1) * width
        return make(ground.patch(x + 4, far + length * 0.03, width - 8, length * 0.94), x, far)
      end)
    end)
  end
  -- So many of `make()` from `last` to the front, none nearer to the painting's middle line than `clear`.
  function ground.strew(count, last, clear, make)
    return times(count, function(i)
      local far = last - (last - 0.97) * (i / count) ^ 0.8
      return ground.stand(pick { -1, 1 } * chance(clear, 860) * far, far, make())
    end)
  end
  return ground
end

function vista.shadow(width) return vista.light(0, 0, width, width * 0.26, "#000814", 0.7) end

function vista.rock(radius, tones) return vista.shadow(radius * 1.6) .. at(0, -radius * 0.4, vista.squashed(0.72, s.boulder(radius, tones))) end

function vista.grass(height, colours)
  return times(9, function(i)
    local lean, tall = (i - 5) * height * 0.13 + chance(-4, 4), height * chance(0.6, 1)
    return shape(("M%g 0Q%g %g %g %gQ%g %g %g 0Z"):format(i * 2 - 13, lean * 0.2, -tall * 0.7, lean, -tall, lean * 0.3 + 5, -tall * 0.6, i * 2 - 7), pick(colours))
  end)
end

function vista.leaf(length, colour, vein)
  return shape(("M0 0Q%.1f %.1f %.1f 0Q%.1f %.1f 0 0Z"):format(length * 0.4, -length * 0.36, length, length * 0.4, length * 0.36), colour)
    .. (vein and line(("M0 0H%.1f"):format(length * 0.85), vein, length / 40, 0.6) or "")
end

function vista.fern(height, tones)
  return times({ -165, -15, -140, -40, -115, -65, -90 }, function(angle, i)
    local length, colour = height * chance(0.8, 1.1), tones[3 - i // 3]
    return at(0, 0, times(9, function(j)
      local leaflet = vista.leaf(length * 0.24 * (1.1 - j / 11), colour)
      return at(length * j / 9.5, (angle < -90 and -1 or 1) * j * j * length / 500, at(0, 0, leaflet, 55) .. at(0, 0, leaflet, -55))
    end), angle + chance(-6, 6))
  end)
end

-- A mass of leaves over the ellipse {x, y, half width, half height}.
function vista.foliage(area, size, tones)
  return times(3, function(tier)
    local share = 1.1 - tier * 0.1
    return s.scatter({ area[1], area[2] - tier * size * 0.25, area[3] * share, area[4] * share }, math.ceil(area[3] * area[4] / size ^ 2 * (4.4 - tier * 1.2)), function()
      return (tier == 1 and s.disc(0, 0, size * 0.8, tones[3]) or "") .. times(5, function(i) return at(0, 0, vista.leaf(size * chance(0.8, 1.2), tones[4 - tier]), i * 36 - 18 + chance(-14, 14)) end)
    end)
  end)
end

function vista.vine(length, tones)
  return line(("M0 0q10 %g 0 %gt0 %g"):format(length / 4, length / 2, length / 2), tones[3], 3.5)
    .. times(length // 20, function(i) return at(0, i * 20, vista.leaf(chance(18, 28), tones[1 + i % 2]), i % 2 * 110 + 35) end)
end

-- A cylinder from the origin upward.
function vista.cylinder(width, height, colour) return shape(rect(-width / 2, -height, width, height), colour) .. shape(rect(-width / 2, -height, width, height), "url(#column)") end

return vista
