local parts = require "count_dialogs"

return panel { depth = 90,
  backdrop {},
  dialog { size = { 620, 560 }, title = "选择数量", close = "close_btn",
    parts.prop("goods_spr", "goods_name_lab", { 0, 116 }),
    label "skill_lab" { style = "caption", text = "", at = { 52, 64 } },
    parts.stepper("minus_btn", "prop_num_lab", "plus_btn", { 0, -52 }),
    input "userid_input" { size = { 330, 56 }, placeholder = "对方的账号ID", characterLimit = 10, validation = "Unspaced", at = { 56, -126 },
      label "present_lab" { text = "赠送给", fontSize = 26, pivot = "Right", at = { -178, 0 } } },
    sprite "sociaty_title_spr" { picture = "ribbon", size = { 420, 44 }, at = { 0, -126 },
      label "text" { text = "存入保险箱", fontSize = 24 } },
    button "confirm_btn" { text = "确 定", look = "orange", size = { 220, 68 }, submits = true, at = { 0, -204 } },
  },
}
