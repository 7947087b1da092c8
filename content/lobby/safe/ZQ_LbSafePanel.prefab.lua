local CELL = 116
local WINDOW = { 396, 374 }

local function cell(name)
  return sprite(name) { picture = "well", size = { CELL, CELL }, hit = true,
    sprite "chosen_spr" { picture = "card_lit", size = { CELL, CELL } },
    sprite "icon_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 80, 80 }, at = { 0, 8 } },
    label "skill_book_lv" { style = "caption", text = "", fontSize = 20, at = { 34, 34 } },
    label "goods_num_lab" { style = "gold", text = "", fontSize = 22, size = { 106, 28 }, maxLines = 1, at = { 0, -42 } },
  }
end

local function side(name, view, template, title, x, ...)
  return well(name) { size = { 416, 448 }, at = { x, 20 },
    label "title" { style = "gold", text = title, fontSize = 26, at = { 0, 196 } },
    list(view) { size = WINDOW, at = { -10, -18 }, cell(template) },
    ...
  }
end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 940, 640 }, title = "保险箱", close = "close_btn", at = { 0, -8 },
    side("safe_bg", "left_scrollView", "left_item", "保险箱", -222),
    side("bag_bg", "right_scrollView", "right_item", "背 包", 222),
    node "gold" { at = { 0, -256 },
      counter "money" { width = 330, labelName = "money_lab", at = { -230, 0 } },
      button "in_btn" { text = "存金币", look = "green", size = { 180, 58 }, at = { 80, 0 } },
      button "out_btn" { text = "取金币", look = "orange", size = { 180, 58 }, at = { 290, 0 } } },
  },
  panel "inandout_panel" { depth = 61,
    backdrop {},
    dialog { size = { 620, 360 }, title = "金 币", close = "close_btn2",
      label "title_spr" { style = "gold", text = "存入保险箱", fontSize = 30, at = { 0, 84 } },
      label "title_spr_2" { style = "gold", text = "从保险箱取出", fontSize = 30, at = { 0, 84 } },
      input "input_bg" { size = { 500, 60 }, characterLimit = 18, at = { 0, 14 }, validation = "Unspaced" },
      button "ok_btn" { text = "确 定", look = "orange", size = { 220, 68 }, submits = true, at = { 0, -92 } },
    },
  },
}
