local ui = require "smelting_ui"

return node { layer = 5,
  sprite "back" { picture = "card", size = { 90, 122 } },
  ui.chosen { 96, 128 },
  ui.prop("spr_Prop", 1, { size = { 66, 66 }, at = { 0, 14 }, hit = { 92, 124 } }),
  sprite "plate" { picture = "pill", size = { 76, 30 }, at = { 0, -41 } },
  label "lab_PropNum" { style = "caption", text = "0", fontSize = 22, at = { 0, -41 } },
}
