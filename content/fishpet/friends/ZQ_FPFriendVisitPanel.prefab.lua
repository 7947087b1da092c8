local pet = require "pet_widgets"

local row = card "single_record" { size = { 700, 92 },
  pet.portrait(70, { -300, 0 }),
  label "nickname_lab" { style = "gold", fontSize = 24, size = { 260, 34 }, maxLines = 1, pivot = "Left", at = { -172, 20 } },
  label "lv_caption" { style = "caption", fontSize = 18, text = "Lv.", pivot = "Left", at = { -248, 18 } },
  label "lv_lab" { style = "caption", fontSize = 22, pivot = "Left", at = { -216, 20 } },
  label "op_lab" { fontSize = 22, pivot = "Left", at = { -248, -18 } },
  button "visit_btn" { text = "回访", size = { 120, 54 }, at = { 274, 0 } },
}

return panel { depth = 50,
  backdrop {},
  dialog { size = { 800, 560 }, title = "访客记录", close = "close_btn" },
  node "records" { at = { 0, -14 },
    list "visitRecordPanel" { size = { 720, 450 }, at = { 0, -2 }, grid "record_grid" { cell = { 700, 100 }, at = { 0, 176 } } },
  },
  row,
  texture "Texture" { picture = "fp_nobody", size = { 220, 180 }, at = { 0, 30 } },
  label "none_lab" { text = "还没有好友来过，先去他们家看看吧！", at = { 0, -96 } },
}
