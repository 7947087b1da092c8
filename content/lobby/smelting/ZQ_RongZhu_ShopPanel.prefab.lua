local shop = require "shop_kit"
local ui = require "smelting_ui"

return panel { depth = 125,
  backdrop {},
  dialog { size = { 1040, 600 }, title = "晶核商店", close = "btn_Close" },
  ui.balance("lab_JinHeNum", 487, { at = { -360, 212 } }),
  well "offers" { size = { 440, 366 }, at = { -264, 0 } },
  ui.cells("ShopContent", { at = { -264, 0 }, size = { 424, 340 }, cell = { 410, 169 }, columns = 1 }),
  ui.nextPage { -264, -222 },
  shop.rays(520, { at = { 232, 30 } }),
  sprite "light" { picture = "glow", size = { 480, 420 }, color = palette.lagoon, alpha = 0.6, at = { 232, 30 } },
  node "wingView" { at = { 232, 20 }, component "UIEffectController" {} },
  button "btn_BuyItem" { look = "orange", size = { 280, 72 }, text = "晶核兑换", captionName = "lab_BtnContent", at = { 232, -212 } },
}
