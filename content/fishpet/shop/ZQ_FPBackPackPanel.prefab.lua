-- The guide's spotlight falls on the button, when that stands alone.
local pet = require "pet_widgets"

local CELL = { 104, 104 }

local cell = sprite "prop" { picture = "well", size = CELL, hit = true,
  card "prop_bg_spr" { size = CELL },
  sprite "empty_spr" { picture = "bubble", size = { 44, 44 }, alpha = 0.25 },
  sprite "choose_spr" { picture = "card_lit", size = { 108, 108 } },
  pet.tool "prop_spr" { picture = "prop_411", size = { 72, 72 }, at = { 0, 6 } },
  label "prop_num_lab" { style = "caption", fontSize = 22, pivot = "Right", at = { 44, -34 } },
}

return panel { depth = 50,
  backdrop {},
  dialog { size = { 840, 520 }, at = { 30, -8 }, title = "背 包", close = "closed_btn" },
  well "prop_info" { size = { 290, 420 }, at = { -200, -16 },
    sprite "glow" { picture = "glow", size = { 220, 200 }, at = { 0, 118 }, color = palette.lagoon },
    pet.tool "select_prop_spr" { picture = "prop_411", size = { 112, 112 }, at = { 0, 122 } },
    label "prop_name_lab" { style = "gold", at = { 0, 36 } },
    sprite "rule" { picture = "rule", size = { 250, 4 }, at = { 0, 10 } },
    label "prop_des_lab" { fontSize = 21, size = { 244, 84 }, at = { 0, -42 } },
    label "prop_limit_lab" { style = "dim", at = { 0, -108 } },
    button "exchange_btn" { text = "兑 换", look = "orange", size = { 124, 56 } },
    button "send_btn" { text = "赠 送", look = "blue", size = { 124, 56 } },
  },
  node "cells" { at = { 184, -16 },
    list "prop_panel" { size = { 464, 420 }, grid "prop_grid" { cell = { 114, 136 }, columns = 4, at = { -171, 136 }, cell } },
  },
  label "none_lab" { text = "背包空空的，收获鱼儿就能得到道具哦！", at = { 30, -8 } },
}
