-- Light that shines in all directions.
local art = require "art"

local rays = {}

-- Colours go from the middle outward. The last ones are nearly clear, so that no ray has an end.
rays.golden = { { palette.cream, 0.9 }, { palette.cream, 0.85 }, { palette.gold, 0.45 }, { palette.gold, 0.14 }, { palette.gold, 0 } }

-- From {x, y}, each so wide at its end.
function rays.draw(x, y, radius, count, width, colours)
  local path, half = "", math.atan(width / 2 / radius)
  local function to(angle) return ("L%.1f %.1f"):format(x + radius * math.sin(angle), y - radius * math.cos(angle)) end
  for i = 1, count do
    local angle = i * 2 * math.pi / count
    path = path .. ("M%g %g"):format(x, y) .. to(angle - half) .. to(angle + half) .. "Z"
  end
  local place = ('%%0 gradientUnits="userSpaceOnUse" cx="%g" cy="%g" r="%g"'):format(x, y, radius)
  return art.radial("light", colours):gsub("<radialGradient", place) .. ('<path d="%s" fill="url(#light)"/>'):format(path)
end

return rays
