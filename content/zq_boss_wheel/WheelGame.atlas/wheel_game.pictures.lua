local art = require "art"
local draw = require "fish_art"
local lettering = require "lettering"
local wheel = require "prize_wheel"

local VEIL = { "#a65cf2", "#ffc4ee", "#4a1a86", rim = 3 }

-- The fish's own veils stand around the big wheel.
local function frame()
  local veils = table.concat(each(16, function(i)
    return draw.placed(0, 0, (i - 0.5) * 22.5, draw.placed(196, 0, 0, draw.fin(draw.fan(92, 104), VEIL, true)))
  end))
  return wheel.picture(590, veils .. '<circle r="240" fill="#2a0f5c"/>' .. wheel.band(236, 24)
    .. wheel.around(236, 16, 0.5, function(x, y) return wheel.pearl(x, y, 9) end))
end

local function ring()
  return wheel.picture(420, art.radial("water", { "#1660cf", "#351268", "#1b0840" }) .. '<circle r="194" fill="url(#water)"/>'
    .. '<circle r="128" fill="none" stroke="#b06bff" stroke-width="10" stroke-dasharray="1 17.27" stroke-linecap="round" opacity="0.8"/>'
    .. wheel.band(194, 14) .. wheel.around(194, 12, 0.5, function(x, y) return wheel.pearl(x, y, 7) end))
end

local function rays()
  return wheel.picture(400, [[<radialGradient id="fade" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="200">
    <stop stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>]] .. table.concat(each(12, function(i)
      return ('<path d="%s" fill="url(#fade)" transform="rotate(%d)"/>'):format(wheel.slice(200, 14), i * 30)
    end)))
end

local function hub(gloss)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  return wheel.picture(160, art.down("body", { middle, dark, edge }) .. '<circle r="70" fill="url(#body)"/>' .. wheel.band(70, 10)
    .. ('<ellipse cy="-38" rx="42" ry="20" fill="%s" opacity="0.3"/>'):format(light))
end

return {
  wheel_frame = frame(),
  wheel_disk = wheel.picture(452, wheel.slices(224, 16, { "red", "orange", "blue", "green" })),
  wheel_choice = wheel.picture(472, art.blur("soft", 4) .. art.fill([[<path d="$slice" fill="#fff" fill-opacity="0.25" stroke="#fff" stroke-width="12" filter="url(#soft)"/>
    <path d="$slice" fill="none" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>]], { slice = wheel.slice(224, 22.5) })),
  wheel_pointer = art.svg(72, 88, art.goldGradient .. art.fill([[<path d="M36 84L9 40A30 30 0 1 1 63 40Z" transform="translate(0 3)" fill="url(#gold)" stroke="$bronze" stroke-width="3"
    stroke-linejoin="round"/>]]) .. '<circle cx="36" cy="32" r="17" fill="#f4503f" stroke="#620b14" stroke-width="2.5"/><ellipse cx="31" cy="25" rx="7" ry="5" fill="#fff" opacity="0.6"/>'),
  cell_choice = wheel.picture(160, art.blur("soft", 6) .. art.fill [[<circle r="56" fill="none" stroke="$gold" stroke-width="20" filter="url(#soft)"/>
    <circle r="53" fill="none" stroke="#fff" stroke-width="7"/>]]),
  hub_violet = hub "violet",
  hub_red = hub "red",
  ring = ring(),
  rays = rays(),
  coin = art.svg(64, 64, art.coin),
  title = lettering.word("幸运转盘", 64, "orange"),
}
