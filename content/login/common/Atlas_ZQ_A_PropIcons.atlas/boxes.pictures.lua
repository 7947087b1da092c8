-- The icons of the prop boxes.

local art = require "art"
local shop = require "shop_kit"

local pictures = {}
for place, gloss in ipairs { "green", "violet", "orange" } do
  for ending, size in pairs { [""] = 96, _small = 48 } do
    pictures[("prop_%d%s"):format(80000 + place, ending)] = art.svg(size, size,
      ('<g transform="scale(%g) translate(2 4)">%s</g>'):format(size / 206, shop.box(gloss, place, 1)))
  end
end
return pictures
