-- The draw's wheel. Its slots run against the clock from the top, and the cover leaves the one at the top bright.
local art = require "art"

local SLOTS, RADIUS = 10, 220

local function point(degrees, radius)
  return ("%.1f %.1f"):format(RADIUS - radius * math.sin(math.rad(degrees)), RADIUS - radius * math.cos(math.rad(degrees)))
end
local function sector(from, to)
  return ("M%d %dL%sA%d %d 0 %d 0 %sZ"):format(RADIUS, RADIUS, point(from, RADIUS), RADIUS, RADIUS, to - from > 180 and 1 or 0, point(to, RADIUS))
end

local step = 360 // SLOTS
local slots = each(SLOTS, function(i)
  return ('<path d="%s" fill="%s" stroke="#e8931c" stroke-width="2"/>'):format(sector(step * (i - 1), step * i), i % 2 == 0 and "#fff3cf" or "#ffb8cc")
end)
local pearls = each(2 * SLOTS, function(i)
  return ('<circle cx="260" cy="22" r="7" fill="%s" stroke="#a85f0a" transform="rotate(%d 260 260)"/>'):format(i % 2 == 0 and "#fff" or "#ffe987", i * step // 2)
end)

return {
  fp_wheel = art.svg(2 * RADIUS, 2 * RADIUS, table.concat(slots) .. art.radial("depth", { { "#d8356c", 0.45 }, { "#fff", 0 }, { "#fff", 0 }, { "#a85f0a", 0.15 } })
    .. '<circle cx="220" cy="220" r="220" fill="url(#depth)"/>'),
  fp_wheel_cover = art.svg(2 * RADIUS, 2 * RADIUS, art.fill('<path d="$dim" fill="$night" opacity="0.6"/>', { dim = sector(step // 2, 360 - step // 2) })),
  fp_wheel_frame = art.svg(520, 520, art.goldGradient .. art.fill [[<g fill="none"><circle cx="260" cy="260" r="238" stroke="$bronze" stroke-width="42"/>
    <circle cx="260" cy="260" r="238" stroke="url(#gold)" stroke-width="38"/><circle cx="260" cy="260" r="238" stroke="#d8356c" stroke-width="22"/></g>]] .. table.concat(pearls)),
}
