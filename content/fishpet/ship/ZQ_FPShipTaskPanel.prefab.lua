-- The code places the tool tips and the button that changes the order, and the board is laid out around those places.
local pet = require "pet_widgets"
local tool, ink = pet.tool, pet.ink

local MIDDLE, PITCH = 88, 98
local GOODS_SHIFT, REWARDS_SHIFT = 64, 30 -- by these the code shifts a slot's place for its tip

local function goodX(i) return MIDDLE + PITCH * (i - 2.5) end

local function good(i)
  return node("cost_fish_" .. i - 1) { at = { goodX(i) - GOODS_SHIFT, 0 }, scale = 0.85,
    pet.fish "fish_spr" { size = { 150, 120 }, at = { 0, 10 }, component "BoxCollider" {} },
    label "fish_num" { bold = true, fontSize = 22, at = { 0, -44 } },
  }
end

local function reward(i)
  return node("award_" .. i - 1) { at = { MIDDLE - REWARDS_SHIFT + PITCH * (i - 2), -82 },
    card "back" { size = { 84, 76 } },
    sprite "award_bg_spr" { picture = "tab_lit", size = { 90, 82 } },
    tool "award_spr" { picture = "prop_431", size = { 48, 48 }, at = { 0, 9 }, hit = { 84, 90 } },
    label "award_lab" { style = "caption", fontSize = 17, at = { 0, -25 } },
  }
end

local function heading(name, text, y, place)
  return sprite(name) { picture = "rule", size = { 400, 4 }, at = { MIDDLE, y - 14 }, label "text" { style = "gold", fontSize = 18, text = text, at = place or { 0, 14 } } }
end

-- Beside the rewards, over which their names appear.
local BESIDE = { -186, -44 }

local function digits(name, i)
  local x = MIDDLE + 50 * i - 24
  return {
    sprite(name .. "_back") { picture = "field", size = { 40, 32 }, at = { x, 146 } },
    label(name .. "_lab") { style = "gold", fontSize = 20, size = { 38, 30 }, maxLines = 1, at = { x, 146 } },
    i > 1 and label(name .. "_colon") { text = ":", fontSize = 20, at = { x - 25, 148 } },
  }
end

local board = node "board" { at = { 90, 24 }, scale = 1.2,
  label "time_lab" { fontSize = 20, pivot = "Right", at = { MIDDLE + 4, 146 } },
  each({ "hour", "minute", "second" }, digits),

  heading("goods_heading", "订单货物（交货后不退还）", 108),
  each(4, function(i) return well("goods_back_" .. i) { size = { 94, 96 }, at = { goodX(i), 40 } } end),
  node "goods" { at = { GOODS_SHIFT, 42 }, each(4, good) },

  heading("award_lab_spr", "交货奖励", -24, BESIDE),
  heading("chosen_award_lab_spr", "任选一种\n奖励", -24, BESIDE),
  sprite "select_spr" { picture = "glow", size = { 460, 150 }, at = { MIDDLE, -82 }, color = palette.gold, pulsing(1.08, 0.4) },
  node "award_part" { at = { REWARDS_SHIFT, 0 }, each(3, reward) },
  node "extra_award_part" { at = { REWARDS_SHIFT, -156 },
    label "caption" { fontSize = 18, text = "额外奖励", pivot = "Right", at = { MIDDLE - REWARDS_SHIFT - 12, 0 } },
    sprite "extra_award_bg_spr" { picture = "glow", size = { 64, 64 }, color = palette.lagoon, at = { MIDDLE - REWARDS_SHIFT + 18, 0 },
      tool "extra_award_spr" { picture = "prop_432", size = { 40, 40 }, hit = true },
      label "extra_award_lab" { style = "caption", fontSize = 18, pivot = "Left", at = { 26, 0 } } },
  },

  node "buttons" { at = { MIDDLE - 58, 8 },
    button "confirm_btn" { text = "交 货", look = "orange", size = { 160, 52 }, at = { 58, -226 } },
    node "change_btn" { component "UIButton" { disabledColor = "#d0d0d0" }, hitArea { 160, 52 },
      sprite "plate" { picture = "button_green", size = { 160, 52 } },
      label "change_lab" { style = "caption", text = "更换订单", fontSize = 21, at = { 0, 3 } },
      label "change_tips_lab" { fontSize = 16, text = "水族箱10级开放", at = { 0, -37 } } },
  },

  sprite "choose_tips_spr" { picture = "tip", size = { 220, 38 }, at = { MIDDLE, -156 }, depth = 4, label "text" { fontSize = 18, text = "请先选择一种奖励", depth = 4 } },
  pet.part "tips_bg_spr" { picture = "note", size = { 100, 32 }, depth = 5, label "tips_lab" { fontSize = 18, depth = 5 } },
  pet.boxedTip("prop_tip_lab", "prop_tips_bg_spr"),
}

return panel { depth = 50,
  backdrop {},
  dialog { size = { 580, 620 }, at = { 196, -22 }, title = "货船订单", close = "close_btn" },
  board,
  texture "say_tex" { picture = "fp_captain", size = { 320, 280 }, at = { -290, -130 }, hit = true,
    component "PositionTween" { from = { -290, -138, 0 }, to = { -290, -122, 0 }, duration = 1.6, style = "PingPong", method = "EaseInOut" } },
  node "say_spr" { at = { -290, 20 },
    component "ClipPlayer" { clips = { { name = "pop", tracks = { { property = "scale", ease = "OutQuad", keys = { { 0, 0.1 }, { 0.14, 1.08 }, { 0.22, 1 } } } } } } },
    pet.part "tail" { picture = "paper", size = { 44, 44 }, at = { 50, 12 }, rotation = 45 },
    pet.part "paper" { picture = "paper", size = { 360, 104 }, at = { 0, 56 } },
    ink "say_lab" { fontSize = 20, size = { 344, 90 }, at = { 0, 56 } },
  },
}
