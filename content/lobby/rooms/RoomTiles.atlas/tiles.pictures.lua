-- The scenes and names of the super and energy rooms. They are sprites, since the choosers tint all sprites of a tile.
local art = require "art"
local lettering = require "lettering"
local parts = require "chooser_parts"
local tile = require "tile_art"

local function title(name, gloss)
  local _, middle, dark, edge = table.unpack(art.glosses[gloss])
  local word = lettering.word(name, 36, "orange")
  local plate = "M4 33L26 5H244L266 33L244 61H26Z"
  return art.svg(270, 66, art.goldGradient .. art.down("plate", { middle, dark, edge }) .. tile.inked(plate, "url(#plate)", palette.bronze, 8)
    .. tile.inked(plate, "none", "url(#gold)", 4) .. tile.at(135 - word:match 'width="(%d+)"' / 2, 6, 1, word))
end

local pictures = {}
for gloss, types in pairs { blue = parts.SUPER_ROOMS, violet = parts.ENERGY_ROOMS } do
  for _, type in ipairs(types) do
    local room = parts.room(type)
    pictures["scene_" .. type] = tile.postcard(room, tile.WIDTH)
    pictures["title_" .. type] = title(room.name, gloss)
  end
end
return pictures
