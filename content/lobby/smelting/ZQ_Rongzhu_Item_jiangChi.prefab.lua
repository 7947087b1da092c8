local ui = require "smelting_ui"

return node { layer = 5,
  sprite "spr_Bg" { picture = "card", size = { 168, 126 }, hit = true },
  ui.chosen { 174, 132 },
  sprite "glow" { picture = "glow", size = { 120, 100 }, color = palette.gold, alpha = 0.4, at = { 0, 14 } },
  ui.prop("spr_Prop", 0, { size = { 74, 74 }, at = { 0, 16 } }),
  label "lab_Des" { text = "", fontSize = 19, size = { 156, 26 }, maxLines = 1, at = { 0, -42 } },
}
