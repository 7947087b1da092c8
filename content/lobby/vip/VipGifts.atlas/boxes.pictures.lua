-- The chest whose gold makes up a VIP's, richer with every five levels, and the card that doubles it.

local art = require "art"
local shop = require "shop_kit"

local pictures = { vip_complement_card = art.svg(150, 200, art.goldGradient .. art.down("card", { "#ffab94", "#d83a4f", "#6b1030" }) .. art.fill([[
  <rect x="4" y="4" width="142" height="192" rx="18" fill="url(#card)" stroke="url(#gold)" stroke-width="7"/>
  <path d="$star" fill="url(#gold)" stroke="$bronze" stroke-width="3"/>]], { star = art.starPath(75, 78, 46, 21, 5) })
  .. art.text(75, 168, 40, "×2", 'fill="$cream"')) }
for place, gloss in ipairs { "green", "blue", "violet", "red" } do
  pictures["vip_complement_box_" .. place - 1] = shop.box(gloss, place, 1)
end
return pictures
