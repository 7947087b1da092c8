local CELL, STEP = 118, 124
local GRID = { 4 * STEP, 468 }
local DETAIL_X = -276

local function corner(name, spec) return sprite(name, merge({ mode = "Simple", depth = 4 }, spec)) end

local cell = sprite "singleGoods" { picture = "well", size = { CELL, CELL }, hit = true,
  sprite "goods_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", at = { 0, 8 }, scale = 0.86, depth = 1 },
  sprite "eff_kuang" { picture = "card_lit", size = { CELL, CELL } },
  sprite "star_bg" { picture = "pill", size = { 96, 24 }, at = { 0, -30 } },
  corner("lock_spr", { picture = "icon_lock", size = { 34, 34 }, at = { -36, 36 } }),
  corner("get_gold", { picture = "coin", size = { 32, 32 }, at = { -38, 38 } }),
  corner("hong_spr", { picture = "badge", size = { 22, 22 }, at = { 46, 46 } }),
  sprite "new_spr" { picture = "badge", size = { 46, 26 }, at = { 32, 44 }, depth = 4, label "new" { text = "新", fontSize = 17, bold = true, color = "#ffffff", depth = 5 } },
  label "skill_render_lab" { style = "caption", text = "", fontSize = 20, at = { 36, 36 }, depth = 4 },
  label "special_num_lab" { style = "gold", text = "", fontSize = 20, size = { 108, 26 }, maxLines = 1, at = { 0, 34 }, depth = 4 },
  label "goods_num_lab" { style = "gold", text = "", fontSize = 22, size = { 108, 28 }, maxLines = 1, at = { 0, -42 }, depth = 4 },
  sprite "chosen_spr" { picture = "card_lit", size = { CELL + 8, CELL + 8 }, alpha = 0.9, depth = -1 },
}

local function action(name, text, look, x)
  return button(name) { text = text, look = look, size = { 124, 58 }, fontSize = 24, at = { x or 0, -226 } }
end
-- The caption is a picture, since the operator may call a present mail.
local function sending(name, picture, x)
  return with(action(name, nil, "violet", x), { sprite "lab" { atlas = "Backpack", picture = picture, mode = "Simple", size = { 82, 39 }, at = { 0, 2 } } })
end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 1060, 620 }, title = "背 包", close = "close_btn", at = { 0, -12 },
    label "nothing" { style = "caption", fontSize = 28, text = "背包里还没有道具", at = { DETAIL_X, -10 }, active = false },
    node "show_detail" { at = { DETAIL_X, 0 },
      card "detail" { size = { 430, 540 }, at = { 0, -10 } },
      sprite "light" { picture = "glow", size = { 330, 290 }, at = { 0, 122 }, color = palette.gold, alpha = 0.5, pulsing(1.06, 1.6) },
      sprite "select_prop_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 166, 166 }, at = { 0, 128 } },
      label "skill_level_lab" { style = "caption", text = "", at = { 70, 70 } },
      sprite "ribbon" { picture = "ribbon", size = { 400, 44 }, at = { 0, 16 } },
      label "goods_name_lab" { style = "gold", text = "", fontSize = 30, size = { 380, 42 }, maxLines = 1, at = { 0, 17 } },
      label "goods_des_lab" { text = "", fontSize = 22, size = { 376, 118 }, pivot = "Top", at = { 0, -18 } },
      label "goods_time_lab" { style = "caption", text = "", fontSize = 20, color = palette.gold, size = { 376, 28 }, maxLines = 1, at = { 0, -160 } },
    },
    node "actions" { at = { DETAIL_X, 0 },
      action("BtnSell", "出 售", "orange", -134),
      action("BtnMerge", "合 成", "blue", 0),
      sending("BtnPresent", "lw_backpack_btn_present", 134),
      with(action("BtnUse", "使 用", "green"), { badge "hong_spr" { at = { 56, 24 } } }),
      action("BtnDecompose", "分 解", "blue"),
      action("BtnExchange", "兑 换", "orange"),
      action("BtnLearn", "学 习", "green"),
      sending("BtnMail", "lw_backpack_btn_mail"),
      action("BtnEffective", "使用中", "grey"),
    },
    well "bag" { size = { GRID[1] + 24, 540 }, at = { 218, -10 },
      node "scrollBar" { at = { GRID[1] / 2 + 22, 0 },
        component "UISlider" { direction = "TopToBottom", value = 0, foreground = "track", background = "groove", thumb = "thumb" },
        hitArea { 34, 516 },
        sprite "groove" { picture = "round", color = palette.night, size = { 14, 510 } },
        sprite "track" { picture = "round", color = palette.lagoon, alpha = 0.4, size = { 10, 440 } },
        sprite "thumb" { picture = "round", color = palette.gold, size = { 14, 64 } } },
      list "goodsShowPanel" { size = { GRID[1] + 4, 520 },
        grid "goodsTable" { cell = { STEP, STEP }, columns = 4, at = { (STEP - GRID[1]) / 2, 196 }, cell },
      },
    },
  },
}
