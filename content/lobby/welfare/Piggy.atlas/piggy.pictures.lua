-- The pigs of the summary.
local art = require "art"
local shared = require "welfare_art"
local tile = require "tile_art"

local pictures = {}
for i = 0, 4 do pictures["pig_" .. i] = art.svg(156, 132, tile.at(78, 70, 0.47, shared.whole(i + 1))) end
return pictures
