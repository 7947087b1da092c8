-- What makes a fish a machine.
local art, draw = require "art", require "fish_art"

local parts = {}

local INK = "#141c2c"

-- Riveted seams across the body, at these places.
function parts.seams(...)
  return table.concat(each({ ... }, function(x)
    return draw.band(x, 2.5, INK) .. draw.repeated(-36, 36, 12, function(y) return draw.spot(x + 6 - y * y / 460, y, 2, 2, "#fff", 0.8) end)
  end))
end

function parts.cog(x, radius, colour)
  return draw.inked(art.starPath(x, 0, radius, radius * 0.76, 10), colour, INK, 1.6) .. draw.spot(x, 0, radius * 0.45, radius * 0.45, INK) .. draw.glow(x, 0, radius * 0.5, "#5ff5ff")
end

return parts
