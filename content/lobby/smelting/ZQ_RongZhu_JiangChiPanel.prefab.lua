local shop = require "shop_kit"
local ui = require "smelting_ui"

return panel { depth = 125,
  backdrop {},
  dialog { size = { 1040, 600 }, title = "奖品预览", close = "btn_Close" },
  well "prizes" { size = { 560, 384 }, at = { -204, 24 } },
  ui.cells("Content", { at = { -204, 24 }, size = { 540, 352 }, cell = { 178, 136 }, columns = 3 }),
  ui.nextPage { -204, -214 },
  shop.rays(420, { at = { 296, 60 } }),
  label "lab_GunName" { style = "gold", text = "", fontSize = 34, at = { 296, 196 } },
  texture "tex_Gun" { picture = "rongZhu_prop_0", size = { 280, 260 }, keepAspect = true, at = { 296, 50 } },
  well "paper" { size = { 360, 120 }, at = { 296, -160 },
    label "lab_JiangChiTip" { text = "", fontSize = 22, size = { 324, 100 } } },
}
