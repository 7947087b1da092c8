local shop = require "shop_kit"

local function gift(i)
  return sprite("singleGoods" .. i - 1) { picture = "card", size = { 150, 178 },
    sprite "glow" { picture = "glow", size = { 150, 140 }, color = palette.gold, alpha = 0.5, at = { 0, 18 } },
    sprite "goods_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_310", mode = "Simple", size = { 96, 96 }, at = { 0, 20 } },
    label "goods_num_lab" { style = "gold", text = "0", fontSize = 30, at = { 0, -60 } } }
end

return panel { depth = 80,
  backdrop "mask" {},
  shop.rays(760, { at = { 0, 60 } }),
  dialog { size = { 800, 470 }, title = "VIP每日礼包" },
  shop.picture("crown", "crown_gold", { size = { 116, 99 }, at = { 0, 306 } }),
  label "caption" { text = "尊贵的VIP，今天的礼物已经备好", fontSize = 24, at = { 0, 140 } },
  node "myGrid" { at = { 0, 14 }, component "UIGrid" { cellWidth = 170, cellHeight = 190, pivot = "Center" }, each(4, gift) },
  shop.glitter("sparkles", { 700, 300 }, palette.cream, 10),
  button "confirm_btn" { text = "领 取", look = "orange", size = { 240, 70 }, closes = true, submits = true, at = { 0, -160 } },
}
