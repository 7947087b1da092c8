-- What an empty tab shows: a bottle without a message, on the sand.

local art = require "art"
local tile = require "tile_art"

local bottle = [[
  <path d="M-84 -34H20Q44 -34 56 -14H84V14H56Q44 34 20 34H-84Q-98 34 -98 20V-20Q-98 -34 -84 -34Z" fill="#8fe4ff" fill-opacity="0.3"
    stroke="#d9f5ff" stroke-width="3" stroke-linejoin="round"/>
  <rect x="82" y="-18" width="10" height="36" rx="5" fill="#8fe4ff" fill-opacity="0.6" stroke="#d9f5ff" stroke-width="3"/>
  <path d="M-80 -21H10" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity="0.6"/>]]

local function bubble(spot)
  return ('<circle cx="%d" cy="%d" r="%d" fill="#fff" fill-opacity="0.15" stroke="#d9f5ff" stroke-width="1.5"/>'):format(table.unpack(spot))
end

return {
  mail_empty = art.svg(420, 250, art.radial("sand", { "#f0cf7a", { "#e0b860", 0.8 }, { "#e0b860", 0 } })
    .. '<ellipse cx="210" cy="208" rx="205" ry="38" fill="url(#sand)"/>'
    .. tile.at(84, 204, 1, tile.weed "#2fae6a") .. tile.at(344, 208, 0.9, tile.coral("#ff5a4d", "#ffab94"))
    .. tile.at(206, 158, 1, bottle, -18) .. tile.at(268, 212, 0.8, tile.starfish "#ffb22b")
    .. tile.join({ { 306, 100, 6 }, { 318, 68, 9 }, { 304, 30, 12 } }, bubble)),
}
