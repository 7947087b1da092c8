-- The table on which the cards lie, and the prize wheel.

local art = require "art"
local draw = require "fish_art"
local shared = require "welfare_art"
local tile = require "tile_art"
local wheel = require "prize_wheel"

local felt = art.svg(600, 216, art.goldGradient .. art.down("felt", { "#1f8f6a", "#0f6350", "#08423c" })
  .. art.box(600, 216, 1, 34, 'fill="url(#gold)" stroke="$bronze" stroke-width="2"') .. art.box(600, 216, 10, 30, 'fill="url(#felt)" stroke="$bronze" stroke-width="2"')
  .. art.box(600, 216, 20, 26, 'fill="none" stroke="#7fe0b8" stroke-opacity="0.4" stroke-width="2"') .. tile.at(72, 110, 0.42, shared.turtle) .. tile.at(530, 108, 0.36, shared.clownfish))

-- Ten slots. Under the pointer lies a border between two when it stands still, so they are turned by half a slot.
local plate = wheel.picture(460, art.goldGradient .. '<circle r="226" cy="3" fill="#000" opacity="0.3"/>'
  .. '<g transform="rotate(18)">' .. wheel.slices(204, 10, { "blue", "violet" }) .. "</g>" .. wheel.band(212, 20)
  .. wheel.around(212, 20, 0, function(x, y, i) return wheel.pearl(x, y, i % 2 == 0 and 6 or 4.5) end))

local mask = wheel.picture(460, art.down("g", { { "#fff", 0.3 }, { "#ffe987", 0.3 }, { "#ffe987", 0.1 } })
  .. ('<path d="%s" fill="url(#g)" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>'):format(wheel.slice(202, 36)))

local pointer = art.svg(72, 92, art.goldGradient .. art.down("red", { "#ffab94", "#f4503f", "#a11822" })
  .. tile.inked("M36 88L8 38Q4 6 36 4T64 38Z", "url(#gold)", "#6b3505", 3) .. tile.inked("M36 72L19 36Q18 16 36 15T53 36Z", "url(#red)", "#620b14", 2) .. draw.spot(30, 26, 5, 4, "#fff", 0.7))

local lights = wheel.picture(460, wheel.around(212, 10, 0.5, function(x, y)
  return ('<circle cx="%.1f" cy="%.1f" r="13" fill="#fff3b0" opacity="0.45"/><circle cx="%.1f" cy="%.1f" r="7" fill="#fff"/>'):format(x, y, x, y)
end))

return { sign_table = felt, sign_wheel = plate, sign_wheel_slot = mask, sign_wheel_pointer = pointer, sign_wheel_lights = lights }
