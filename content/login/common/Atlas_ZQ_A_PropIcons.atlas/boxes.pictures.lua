-- The icons of the boxes with props, and of the one with gold.

local art = require "art"
local shop = require "shop_kit"

local pictures = {}
local function draw(id, picture, top)
  for ending, size in pairs { [""] = 96, _small = 48 } do
    pictures[("prop_%d%s"):format(id, ending)] = art.svg(size, size, ('<g transform="scale(%g) translate(2 %d)">%s</g>'):format(size / 206, top, picture))
  end
end

for place, gloss in ipairs { "green", "violet", "orange" } do draw(80000 + place, shop.box(gloss, place, 1), 4) end
draw(727, shop.treasure(art.coin, 5), 18)
return pictures
