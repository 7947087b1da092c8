local ui = require "smelting_ui"

return node { layer = 5,
  sprite "spr_Bg" { picture = "card", size = { 400, 158 }, hit = true,
    sprite "glow" { picture = "glow", size = { 200, 150 }, color = palette.foam, alpha = 0.5, at = { -96, 0 } },
    node "prefab" { at = { -96, -14 }, scale = 0.56, component "UIEffectController" {} } },
  ui.chosen { 408, 166 },
  sprite "spr_NameBg" { picture = "pill", size = { 176, 112 }, at = { 92, 0 },
    sprite "spr_Name" { atlas = "Atlas_ZQ_A_GunNames", picture = "wing_name_616", mode = "Simple", size = { 180, 52 }, at = { 0, 18 },
      label "lab_Date" { style = "gold", text = "", fontSize = 25, at = { 0, -46 } } } },
}
