local shop = require "shop_kit"

local function fullPrice(name) return label(name) { style = "dim", text = "", at = { 0, 52 } } end

return panel { depth = 120,
  backdrop {},
  dialog { size = { 660, 400 }, title = "限时折扣", close = "esc_button",
    label "TipLabel" { text = "", fontSize = 30, spacingX = 3, at = { 0, 50 } },
    label "gunNameLabel" { style = "gold", text = "", size = { 104, 40 }, maxLines = 1, at = { 80, 50 } },
    sprite "seal" { picture = "disc_red", size = { 96, 96 }, at = { -270, 140 }, rotation = 12,
      label "discount_label" { style = "caption", text = "", fontSize = 30 } },
  },
  node "MoneyOnlyPos" { at = { 0, -116 } },
  node "MoneyAndGoldPos" { at = { -130, -116 } },
  shop.priceButton("confirm_btn_1", "money_lab_1", { fullPrice "normalPriceLabel_1" }),
  button "confirm_btn_2" { text = "0", captionName = "money_lab_2", icon = "coin", size = { 196, 62 }, at = { 130, -116 }, fullPrice "normalPriceLabel_2" },
}
