local art = require "art"
local shop = require "shop_kit"
local ui = require "smelting_ui"

return node { layer = 5,
  sprite "spr_Bg" { picture = "card", size = { 288, 258 }, hit = true },
  ui.chosen { 294, 264 },
  shop.rays(170, { at = { 0, 2 } }),
  texture "tex_Gun" { picture = "1000", size = { 250, 232 }, keepAspect = true, scale = 0.55, at = { 0, 2 } },
  label "lab_GunName" { style = "gold", text = "", fontSize = 26, at = { 0, 106 },
    label "lab_periodOfValidity" { style = "dim", text = "", fontSize = 18, at = { 0, -25 } } },
  button "btn_ButyItem" { look = "green", size = { 250, 58 }, at = { 0, -92 },
    ui.prop("spr_propIcon", 11301, { size = { 44, 44 }, at = { -94, 3 } }),
    label "lab_BtnContent" { style = "caption", text = "", fontSize = 22, effectColor = art.glosses.green[4], size = { 180, 40 }, maxLines = 1, at = { 20, 3 } } },
}
