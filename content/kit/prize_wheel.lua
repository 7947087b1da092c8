-- A wheel of prizes and its parts, as SVG about the origin.

local art = require "art"

local wheel = {}

local function rim(radius, degrees) return radius * math.sin(math.rad(degrees)), -radius * math.cos(math.rad(degrees)) end

-- The slice that lies at the top, so many degrees wide.
function wheel.slice(radius, degrees)
  local x, y = rim(radius, degrees / 2)
  return ("M0 0L%.2f %.2fA%g %g 0 0 1 %.2f %.2fZ"):format(-x, y, radius, radius, x, y)
end

-- So many slices, the first at the top, that take the `glosses` in turn.
function wheel.slices(radius, count, glosses)
  local text = ""
  for _, gloss in ipairs(glosses) do
    local light, middle, dark, edge = table.unpack(art.glosses[gloss])
    text = text .. art.down("slice_" .. gloss, { light, middle, middle, dark, dark, edge })
  end
  for i = 0, count - 1 do
    text = text .. ('<path d="%s" transform="rotate(%g)" fill="url(#slice_%s)" stroke="%s" stroke-width="%g" stroke-linejoin="round"/>'):format(
      wheel.slice(radius, 360 / count), i * 360 / count, glosses[i % #glosses + 1], art.palette.cream, math.max(radius / 90, 1.2))
  end
  return text
end

-- What `make(x, y, i)` draws at so many places around a circle, the first `offset` of a step after the top.
function wheel.around(radius, count, offset, make)
  return table.concat(each(count, function(i)
    local x, y = rim(radius, (i - 1 + offset) * 360 / count)
    return make(x, y, i)
  end))
end

-- A band of gold.
function wheel.band(radius, width)
  return art.goldGradient .. art.fill([[<circle r="$r" fill="none" stroke="$bronze" stroke-width="$outer"/>
    <circle r="$r" fill="none" stroke="url(#gold)" stroke-width="$inner"/>]], { r = radius, outer = width * 1.15 + 1.5, inner = width })
end

function wheel.pearl(x, y, radius)
  return art.fill([[<circle cx="$x" cy="$y" r="$r" fill="#f3e6ff" stroke="#6b4a8f" stroke-width="$edge"/><circle cx="$lx" cy="$ly" r="$lr" fill="#fff"/>]],
    { x = x, y = y, r = radius, edge = radius / 5, lx = x - radius * 0.3, ly = y - radius * 0.3, lr = radius * 0.4 })
end

-- A square picture with the origin in its middle.
function wheel.picture(size, content) return art.centred(size, size, content) end

-- The small wheel that the wheel fish carries, 50 in radius.
function wheel.shell()
  return wheel.slices(44, 8, { "red", "orange", "blue", "green" }) .. wheel.band(45, 7)
    .. wheel.around(45, 8, 0.5, function(x, y) return wheel.pearl(x, y, 3.6) end)
    .. '<g transform="scale(0.44) translate(-32 -32)">' .. art.coin .. "</g>"
end

return wheel
