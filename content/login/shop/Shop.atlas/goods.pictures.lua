local art = require "art"
local guns = require "gun_art"
local shop = require "shop_kit"

local pictures = {
  point = art.svg(64, 64, shop.shell),
  present = shop.present "red",
  crown_gold = shop.crown "orange",
  crown_silver = shop.crown { "#ffffff", "#c9d6e6", "#8494ad", "#333f56" },
}
for gloss in pairs(art.glosses) do pictures["card_" .. gloss] = shop.card(gloss) end
for level = 0, 5 do
  pictures["gold_" .. level] = shop.treasure(art.coin, level)
  pictures["Diamond_" .. level] = shop.treasure(art.gem, level)
  pictures["QuibPoint_" .. level] = shop.treasure(shop.shell, level)
  -- As the plain list of packages names them.
  pictures["kz_recharge_icon_gold" .. level + 2] = pictures["gold_" .. level]
  pictures["lw_crg_icon_baoshi" .. level + 1] = pictures["Diamond_" .. level]
end
for _, gun in ipairs(guns.all) do
  if gun.id > 1300 then pictures["artillery_" .. gun.id] = guns.nameplate(gun) end
end
for _, wings in ipairs(guns.wings) do pictures["barbette_" .. wings.id] = guns.nameplate(wings) end
return merge(pictures, require("lettering").vipBadges())
