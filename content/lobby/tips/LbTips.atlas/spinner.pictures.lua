local art = require "art"

local DOTS = 9

local dots = each(DOTS, function(i)
  local angle = 2 * math.pi * i / DOTS
  return ('<circle cx="%.1f" cy="%.1f" r="%.1f" fill="%s" opacity="%.2f"/>'):format(
    32 + 23 * math.sin(angle), 32 - 23 * math.cos(angle), 2.5 + 4.5 * i / DOTS, palette.gold, 0.2 + 0.8 * i / DOTS)
end)

return { spinner = art.svg(64, 64, table.concat(dots)) }
