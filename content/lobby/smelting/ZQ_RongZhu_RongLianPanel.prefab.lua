local ui = require "smelting_ui"

local function stepButton(name, picture, x)
  return pictureButton(name) { atlas = "Smelting", picture = picture, mode = "Simple", size = { 62, 62 }, at = { x, -130 } }
end

return panel { depth = 125,
  backdrop {},
  dialog { size = { 940, 600 }, title = "熔炼道具", close = "btn_Close" },
  well "limit" { size = { 620, 38 }, at = { 0, 214 } },
  label "lab_Tip_0" { text = "", fontSize = 21, at = { 0, 214 } },
  well "props" { size = { 520, 290 }, at = { -176, 46 } },
  node "propContent" { at = { -372, 112 }, component "UIGrid" { cellWidth = 98, cellHeight = 132, maxPerLine = 5 } },
  well "choice" { size = { 320, 290 }, at = { 262, 46 },
    sprite "glow" { picture = "glow", size = { 260, 220 }, color = palette.gold, alpha = 0.45, at = { 0, 10 } },
    ui.prop("spr_PlayerProp", 1, { size = { 140, 140 }, at = { 0, 20 } }),
    label "hint" { style = "dim", text = "选中图标下的数字是熔炼数量", fontSize = 19, at = { 0, 120 } },
    label "owned" { style = "dim", text = "拥有数量", fontSize = 20, at = { -44, -104 } },
    label "lab_PlayerPropNum" { style = "gold", text = "0", fontSize = 26, size = { 140, 34 }, maxLines = 1, pivot = "Left", at = { 8, -104 } },
  },
  ui.prop("purse", 486, { size = { 44, 44 }, at = { -394, -222 } }),
  label "lab_Zb_Num" { text = "", fontSize = 24, pivot = "Left", at = { -362, -222 } },
  ui.prop("coin", 486, { size = { 60, 60 }, at = { -400, -130 } }),
  label "lab_SelectNum" { style = "gold", text = "0", fontSize = 36, pivot = "Left", at = { -362, -130 } },
  stepButton("btn_Sub", "rlzb_btn_-", -242),
  node "slider_propNum" { at = { 46, -130 }, hitArea { 470, 60 },
    component "UISlider" { foreground = "Foreground", background = "spr_prop_Bg", thumb = "spr_Prop_Thumb" },
    sprite "spr_prop_Bg" { picture = "bar_back", size = { 440, 24 } },
    sprite "Foreground" { picture = "bar", size = { 434, 18 }, pivot = "Left", at = { -217, 0 } },
    sprite "spr_Prop_Thumb" { picture = "disc_orange", size = { 46, 46 } } },
  stepButton("btn_Add", "rlzb_btn_+", 334),
  button "btn_RongLian" { text = "熔 炼", look = "orange", size = { 240, 70 }, at = { 0, -222 } },
}
