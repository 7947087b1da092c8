-- A card for each of the five gifts, which the script of the same name fills.

local shop = require "shop_kit"

local function gift(i)
  return sprite("gift_" .. i) { atlas = "Shop", picture = i < 4 and "card_blue" or "card_violet", size = { 212, 430 }, at = { (i - 3) * 224, -44 },
    label("discount_" .. i) { style = "gold", text = "", fontSize = 30, at = { 0, 183 } },
    shop.rays(200, { at = { 0, 84 } }),
    shop.picture("picture", "gold_" .. i, { size = { 160, 136 }, at = { 0, 86 } }),
    each(3, function(row)
      return sprite("row_" .. row) { picture = "pill", size = { 180, 40 }, at = { 0, 36 - row * 46 },
        sprite(("icon_%d_%d"):format(i, row)) { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 42, 42 }, at = { -66, 0 } },
        label(("count_%d_%d"):format(i, row)) { style = "caption", text = "", fontSize = 21, size = { 124, 36 }, maxLines = 1, at = { 20, 1 } } }
    end),
    shop.priceButton("buy_" .. i, "price_" .. i, { size = { 176, 62 }, at = { 0, -168 } }),
  }
end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 1180, 590 }, title = "首充礼包", close = "close_btn",
    label "note" { style = "gold", text = "仅此一次，任选一份超值好礼（优惠券和折扣卡7天内有效）", at = { 0, 212 } },
    each(5, gift),
  },
}
