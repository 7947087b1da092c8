local parts = require "count_dialogs"

return panel { depth = 80,
  backdrop {},
  dialog { size = { 620, 560 }, title = "使 用", titleName = "panel_title_lab", close = "close_btn",
    node "singleGood" { at = { 0, 110 },
      parts.prop("goods_spr", "goods_name_lab", { 0, 34 }),
      parts.stepper("minus_btn", "prop_num_lab", "plus_btn", { 0, -122 }) },
    node "getProp" { at = { 0, -94 },
      sprite "ribbon" { picture = "ribbon", size = { 480, 44 } },
      label "tip_lab" { text = "", fontSize = 24, pivot = "Right", at = { -46, 0 } },
      sprite "get_prop_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0_small", mode = "Simple", size = { 44, 44 }, at = { -14, 0 } },
      label "get_prop_num" { style = "gold", text = "", fontSize = 28, pivot = "Left", at = { 18, 0 } },
    },
    button "confirm_btn" { text = "确 定", look = "orange", size = { 220, 68 }, submits = true, at = { 0, -204 } },
  },
}
