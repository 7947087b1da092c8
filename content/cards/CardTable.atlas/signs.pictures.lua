local art = require "art"
local draw = require "fish_art"

local DOTS = 10

local dots = each(DOTS, function(i)
  local angle, radius = 2 * math.pi * i / DOTS, 3 + 6 * i / DOTS
  return draw.spot(64 + 38 * math.sin(angle), 64 - 38 * math.cos(angle), radius, radius, palette.gold, 0.2 + 0.8 * i / DOTS)
end)

return {
  spinner = art.svg(128, 128, draw.spot(64, 64, 60, 60, palette.night, 0.7) .. table.concat(dots)),
  horn = art.icon("M10 25H20L38 12V52L20 39H10ZM44 23Q53 32 44 41L47 44Q59 32 47 20Z"),
}
