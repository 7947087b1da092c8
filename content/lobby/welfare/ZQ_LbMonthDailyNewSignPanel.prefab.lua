local welfare = require "welfare"

local WHEEL_VIEW = 820 -- how far the strip with both views slides
local CARD = { 100, 134 }
local CARDS = { -128, 0, 128 }
local DEAL, FLIGHT = 1.2, 3.3

local function card(picture) return { atlas = "SignIn", picture = picture, mode = "Simple", size = CARD } end
local effect = named(function(name, spec) return sprite(name, merge({ picture = "glow", color = palette.gold, alpha = 0.8 }, spec)) end)
local function burst(name, spec)
  return node(name, merge({ component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = palette.cream,
    bursts = { { 0, 24 } }, speed = { 60, 240 }, life = { 0.4, 0.9 }, size = { 12, 34 }, alphaOverLife = { 1, 1, 0 } } }, spec))
end

local function medallion() return sprite "medallion" { atlas = "SignIn", picture = "sign_medallion", mode = "Simple", size = { 104, 104 } } end

-- The numbers that count, above the table.
local function luck(i)
  return node(tostring(i)) { at = { CARDS[i], 0 },
    medallion(), label "unknown" { style = "title", text = "?", fontSize = 50, alpha = 0.5, at = { 0, 2 } },
    node "num" { active = false, medallion(), component "Z1_Delay" { delayTime = 0.4 + i * 0.25 },
      label "tx" { style = "title", text = "", fontSize = 56, at = { 0, 2 } },
      burst("Eff_zishen_shifang0" .. i),
    },
  }
end

local function dealt(i)
  return node("pai_" .. i) { at = { CARDS[i], 0 },
    sprite("back", card "sign_card_back"),
    sprite("pai", merge(card "sign_card_face", { node "num" { label "tx" { text = "", fontSize = 66, bold = true, color = "#c21f2a", effect = "None" } } })),
  }
end

-- A card turns about its upright axis from `start` on: its back narrows, and its face widens.
local function turning(i, start)
  local path = "bg_table/pai_all/pai_" .. i
  return {
    { path = path .. "/back", property = "scale.x", keys = { { 0, 1 }, { start, 1 }, { start + 0.18, 0 } } },
    { path = path .. "/pai", property = "scale.x", keys = { { 0, 0 }, { start + 0.18, 0 }, { start + 0.36, 1 } } },
  }
end

local function flat(lists)
  local all = {}
  for _, list in ipairs(lists) do table.move(list, 1, #list, #all + 1, all) end
  return all
end

local function arriving(i)
  local from = 0.12 * (i - 1)
  return {
    { path = "bg_table/pai_all/pai_" .. i, property = "position", ease = "OutCubic", keys = { { 0, 0, 150, 0 }, { from, 0, 150, 0 }, { from + 0.35, CARDS[i], 0, 0 } } },
    { path = "bg_table/pai_all/pai_" .. i, property = "rotation.z", keys = { { 0, 40 }, { from, 40 }, { from + 0.35, 0 } } },
  }
end

local cardClips = component "ClipPlayer" { clips = {
  { name = "ZQ_LbMonthDailyNewSignPanel_fanpai_101_cx", length = DEAL, tracks = flat { arriving(1), arriving(2), arriving(3), turning(1, 0.6), turning(2, 0.78),
    { { path = "bg_table/pai_all/pai_3/back", property = "scale.x", keys = { { 0, 1 } } }, { path = "bg_table/pai_all/pai_3/pai", property = "scale.x", keys = { { 0, 0 } } } } } },
  { name = "ZQ_LbMonthDailyNewSignPanel_fanpai_102_cx", length = DEAL, tracks = turning(3, 0.05) },
} }

local function slider(name, width, spec)
  return progressBar(name, merge({ width = width, value = 0 }, spec))
end

local function part(name, caption, value, colour)
  return node(name) {
    node "spr" { label "caption" { text = caption, fontSize = 17, at = { 0, 20 } }, label(value) { text = "", fontSize = 24, bold = true, color = colour, at = { 0, -10 } } },
    effect "eff" { size = { 110, 60 }, active = false },
  }
end

local function plus(at) return label "plus" { text = "+", fontSize = 26, at = at } end

local reward = node "cur_reward" { at = { 0, -146 },
  effect "Eff_zishen_glow02" { size = { 700, 120 }, alpha = 0.35 },
  sprite "bg" { picture = "card", size = { 664, 84 }, scale = 0.9,
    grid "node" { cell = { 120, 60 }, columns = 0, at = { -100, 0 }, pivot = "Center",
      part("base", "基础金币", "base_labe", palette.cream),
      node "add1" { plus { 0, -10 } },
      part("new", "新手加成", "new_mul_labe", "#9cf04f"),
      with(part("vip", "VIP加成", "vip_mul_labe", "#ffb22b"), { plus { -43, -10 }, label "equals" { style = "gold", text = "获得", fontSize = 22, at = { 112, 0 } } }),
    },
    label "res_labe" { style = "gold", text = "", fontSize = 30, at = { 235, 0 }, effect "eff" { size = { 130, 70 }, active = false } },
    label "signedTips" { text = "今天已经签到过了，明天再来吧！", fontSize = 24, active = false },
  },
  burst("Eff_zishen_shifang01", { at = { 200, 0 } }),
}

local row = sprite "Item00" { atlas = "Welfare", picture = "lw_task_bg02", size = { 320, 76 },
  sprite "eff_xuankuang" { picture = "card_lit", size = { 326, 82 } },
  node "spr" { sprite "frame_font" { atlas = "SignIn", picture = "font_yqpp", mode = "Simple", size = { 118, 40 }, at = { -92, 13 } },
    label "label" { text = "", fontSize = 17, color = palette.foam, at = { -92, -19 } } },
  node "reward" { sprite "icon_gold" { atlas = "SignIn", picture = "lw_recharge_icon_gold1", mode = "Simple", size = { 56, 56 }, at = { 24, 0 } },
    label "icon_label" { style = "gold", text = "0", fontSize = 24, pivot = "Left", at = { 58, 0 } } },
}

local function ruleTab(name, text, x, picture)
  return sprite(name) { atlas = "SignIn", picture = picture, mode = "Simple", size = { 200, 58 }, hit = true, at = { x, 0 }, label "text" { style = "caption", text = text, fontSize = 24 } }
end

local rules = panel "rule" { depth = 63,
  backdrop {},
  node "rule_1" { dialog "frame_" { size = { 760, 470 }, title = "规 则" },
    node "root" {
      node "btn_title" { at = { 0, 150 }, ruleTab("btn_1", "签到规则", -110, "db_gl_anniu1"), ruleTab("btn_rule_2", "VIP加成", 110, "db_gl_anniu2"),
        closeButton "btn_close_rule_1" { at = { 362, 66 } } },
      label "ruleSign" { text = "", fontSize = 22, size = { 660, 250 }, overflow = "ClampContent", pivot = "TopLeft", spacingY = 10, at = { -330, 100 } },
      label "ruleVip" { text = "", fontSize = 22, pivot = "TopLeft", spacingY = 6, at = { -230, 100 }, label "rule2" { text = "", fontSize = 22, pivot = "TopLeft", spacingY = 6, at = { 260, 0 } } },
    },
  },
}

local signView = node "signRoot" {
  node "bg" {
    sprite "pic_p" { atlas = "Welfare", picture = "welfare_fish", mode = "Simple", size = { 96, 96 }, at = { -430, 222 } },
    area "tips" { size = { 330, 54 }, at = { -206, 250 }, active = false, sprite "bubble" { picture = "tip", size = { 340, 46 } }, label "label" { text = "", fontSize = 20 } },
  },
  node "top" {
    node "sign_luck" { at = { -166, 160 }, each(3, luck),
      node "tipsPanel" { sprite "tip_spr" { atlas = "SignIn", picture = "pic_yqpp", mode = "Simple", size = { 220, 60 }, at = { 0, -82 },
        component "ClipPlayer" { clips = { { name = "pop", tracks = { { property = "scale", ease = "OutBack", keys = { { 0, 0.2 }, { 0.4, 1 } } } } } } } } } },
    iconButton "btn_gz" { icon = "help", size = 54, at = { 450, 246 } },
    label "list_title" { style = "caption", text = "牌型奖励", fontSize = 26, at = { 310, 246 } },
    list "itemArray" { size = { 330, 328 }, at = { 310, 58 },
      grid "grid" { cell = { 320, 82 }, at = { 0, 164 - 41 }, row } },
  },
  node "bottom" { at = { -166, -54 }, cardClips,
    node "bg_table" {
      texture "felt" { picture = "sign_table", size = { 600, 200 } },
      label "signed" { text = "已签到", fontSize = 74, bold = true, spacingX = 54, color = "#ffe987", alpha = 0.85, effect = "None", active = false },
      each(3, function(i) return sprite("card_0" .. i, merge(card "sign_card_back", { at = { CARDS[i], 0 } })) end),
      node "pai_all" { each(3, dealt) },
      effect "eff_choupai" { size = { 460, 260 }, alpha = 0.35, pulsing(1.06) },
      sprite "hand" { atlas = "SignIn", picture = "sign_hand", mode = "Simple", size = { 62, 72 }, at = { CARDS[3] + 18, -52 }, pulsing(1.2, 0.4) },
    },
    reward,
  },
  area "card3Click" { size = { 120, 160 }, hit = true, at = { -166 + CARDS[3], -54 } },
  sprite "fullProEff" { atlas = "Welfare", picture = "welfare_rays", mode = "Simple", size = { 190, 190 }, at = { 222, -196 }, spinning(8) },
  node "goto" { at = { 310, -196 },
    component "ClipPlayer" { clips = { { name = "fly", length = FLIGHT, tracks = {
      { path = "effect/Eff_shifang", property = "position", ease = "InOutQuad", keys = { { 0, -476, 142, 0 }, { 1.3, -476, 356, 0 }, { 2.1, -476, 356, 0 }, { 3.2, -88, 0, 0 } } },
      { path = "icon_zp", property = "scale", keys = { { 0, 1 }, { 3.05, 1 }, { 3.18, 1.35 }, { 3.3, 1 } } } } } } },
    sprite "icon_zp" { atlas = "Welfare", picture = "lw_daily_task5", mode = "Simple", size = { 112, 112 }, hit = true, component "UIButton" {}, at = { -88, 0 } },
    slider("target_slide", 180, { at = { 64, 24 } }),
    label "taget_label" { text = "0/0", fontSize = 19, bold = true, effect = "Outline", effectColor = palette.night, effectDistance = { 2, 2 }, at = { 64, 24 } },
    button "btn_go" { text = "幸运转盘", look = "orange", size = { 180, 58 }, at = { 64, -26 } },
    node "effect" { node "Eff_shifang" { effect "comet" { size = { 120, 120 }, alpha = 1 }, sprite "core" { picture = "sparkle", size = { 84, 84 }, spinning(2) }, component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = palette.cream, loop = true, worldSpace = true,
      rate = 60, speed = { 6, 40 }, life = { 0.3, 0.7 }, size = { 16, 44 }, alphaOverLife = { 1, 0.8, 0 } } } },
  },
  rules,
}

-- Slot i lies at 18 - 36 i degrees, clockwise from the top.
local function slot(i)
  local degrees = 18 - 36 * i
  local angle = math.rad(degrees)
  return node(tostring(i)) { at = { 146 * math.sin(angle), 146 * math.cos(angle) }, rotation = -degrees,
    sprite "Sprite" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 54, 54 }, at = { 0, 2 } },
    label "award_lab" { style = "gold", text = "0", fontSize = 17, at = { 0, 36 } },
  }
end

local wheelView = node "turnTableRoot" { at = { WHEEL_VIEW, 0 },
  sprite "halo" { picture = "glow", size = { 760, 600 }, at = { 80, 0 }, color = palette.violet, alpha = 0.5 },
  node "turn_table" { at = { 140, -8 }, scale = 1.1,
    texture "award_table_tex" { picture = "sign_wheel", size = { 460, 460 }, rotation = -18,
      component "RotationTween" { duration = 8, method = "EaseInOut" }, each(10, function(i) return slot(i - 1) end) },
    node "eff_zhuanpan" {
      texture "eff_zp_zj" { picture = "sign_wheel_slot", size = { 460, 460 }, pulsing(1.03, 0.3) },
      effect "eff_zp_btn_ct" { size = { 210, 210 }, pulsing(1.2) },
      effect "eff_zp_btn_dj" { size = { 260, 260 }, color = palette.coral, pulsing(1.3, 0.4) },
    },
    texture "eff_zhuanpan_light" { picture = "sign_wheel_lights", size = { 460, 460 }, component "AlphaTween" { from = 0.25, to = 1, duration = 0.5, style = "PingPong" } },
    texture "pointer" { picture = "sign_wheel_pointer", size = { 44, 57 }, at = { 0, 224 } },
    iconButton "lott_btn" { look = "orange", size = 116, label "text" { style = "title", text = "抽奖", fontSize = 34 } },
  },
  sprite "fullProEff" { atlas = "Welfare", picture = "welfare_rays", mode = "Simple", size = { 190, 190 }, at = { -273, 54 }, spinning(8) },
  node "back" { at = { -255, 50 }, -- far enough from the edge to stay clear of the cards' view during the slide
    sprite "icon_zp" { atlas = "Welfare", picture = "welfare_tab_cards", mode = "Simple", size = { 104, 104 }, hit = true, component "UIButton" {}, at = { -18, 4 } },
    slider("target_slide", 180, { at = { -6, -72 } }),
    label "taget_label" { text = "0/0", fontSize = 19, bold = true, effect = "Outline", effectColor = palette.night, effectDistance = { 2, 2 }, at = { -6, -72 } },
    button "btn_back" { text = "返回签到", size = { 180, 58 }, at = { -6, -124 } },
  },
  button "skip_btn" { text = "跳 过", look = "blue", size = { 150, 56 }, at = { 400, -236 } },
}

return welfare.page(61) {
  sprite "paper" { picture = "well", size = { 972, 560 } },
  node "root" { signView, wheelView },
}
