-- Three chests, shut and open. The open ones are full of gold.

local art = require "art"
local shop = require "shop_kit"

local SCALE = 2.5
local function large(picture) return art.svg(200 * SCALE, 184 * SCALE, ('<g transform="scale(%g) translate(0 14)">%s</g>'):format(SCALE, picture)) end

local pictures = {}
for place, gloss in ipairs { "blue", "violet", "red" } do
  pictures["chest_shut_" .. place] = shop.box(gloss, place, SCALE)
  pictures["chest_open_" .. place] = large(shop.treasure(art.coin, place + 2))
end
return pictures
