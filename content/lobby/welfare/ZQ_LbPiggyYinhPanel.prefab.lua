local PIGGY_TIPS = require("welfare").PIGGY_TIPS

local PIG = { 420, 356 }
local NAMES = { "青铜储蓄罐", "白银储蓄罐", "黄金储蓄罐", "招财猫", "钻石储蓄罐" }

local function fading(seconds) return component "AlphaTween" { from = 1, to = 0, duration = seconds } end
local function crack(stage) return texture("crack") { picture = "pig_crack_" .. stage, size = PIG } end

local function pig(i)
  return node("pig" .. i) {
    texture "pig_origin_tex" { picture = ("pig_%d_whole"):format(i), size = PIG,
      sprite "Q" { picture = "glow", size = { 260, 90 }, at = { -30, 96 }, alpha = 0.35 },
      node "Q0" {},
      each(3, function(stage)
        return node("Q" .. stage) { crack(stage),
          sprite("glow_" .. stage) { picture = "glow", size = { 150 + 70 * stage, 120 + 50 * stage }, color = palette.gold, component "AlphaTween" { from = 0.2, to = 0.75, duration = 0.4, style = "PingPong" } } }
      end),
    },
    texture "pig_break_tex" { picture = ("pig_%d_broken"):format(i), size = PIG, active = false, fading(0.5),
      component "ClipPlayer" { clips = { { name = "scatter", tracks = { { property = "scale", ease = "OutBack", keys = { { 0, 1 }, { 0.2, 1.12 }, { 0.5, 1 } } } } } } } },
    node "eff_pig_new_cx" { active = false,
      sprite "rays" { atlas = "Welfare", picture = "welfare_rays", mode = "Simple", size = { 620, 620 }, spinning(8) },
      node "pig_new" {
        component "ClipPlayer" { clips = { { name = "rise", tracks = {
          { property = "scale", ease = "OutBack", keys = { { 0, 0.1 }, { 0.9, 1 } } }, { property = "position.y", ease = "OutCubic", keys = { { 0, -60 }, { 0.9, 0 } } } } } } },
        texture "pig" { picture = ("pig_%d_whole"):format((i + 1) % 5), size = PIG } },
    },
  }
end

local function star(i) return sprite(("pig%d_star"):format(i)) { picture = "pill", size = { 250, 48 }, at = { 0, -188 }, label "text" { style = "gold", text = NAMES[i + 1], fontSize = 26 } } end
local function hint(name, text) return label(name) { text = text, fontSize = 25, at = { 0, -236 } } end

local function detail(i)
  return sprite("Pig" .. i) { picture = "card", size = { 640, 74 }, at = { 0, 156 - (i - 1) * 80 },
    sprite "pig_spr" { atlas = "Piggy", picture = "pig_" .. (i - 1), mode = "Simple", size = { 78, 66 }, at = { -262, 0 } },
    label "name" { text = NAMES[i], fontSize = 24, pivot = "Left", at = { -206, 0 } },
    icon "coin_spr" { icon = "coin", size = { 42, 42 }, at = { 70, 0 } },
    label "coin_lab" { style = "gold", text = "0", fontSize = 30, pivot = "Left", at = { 104, 0 } },
  }
end

local summary = panel "pigGetAwardPanel" { depth = 91,
  backdrop {},
  dialog "summary" { size = { 760, 656 }, title = "储蓄罐收获",
    node "pig_detail" { at = { 0, 48 }, each(5, detail) },
    icon "total_coin_spr" { icon = "coin", size = { 50, 50 }, at = { -130, -196 } },
    label "total_coin_lab" { style = "title", text = "0", fontSize = 40, pivot = "Left", at = { -94, -196 } },
    sprite "addition_bg" { picture = "pill", size = { 190, 42 }, at = { 262, -196 }, label "text" { text = "加成", fontSize = 20, at = { -44, 0 } },
      label "addition_num_lab" { style = "gold", text = "0%", fontSize = 26, at = { 30, 0 } } },
    button "confirm_btn_award" { text = "收 下", look = "orange", size = { 220, 66 }, at = { 0, -264 } },
  },
}

local rules = panel "rule_panel" { depth = 92,
  component "AlphaTween" { from = 0, to = 1, duration = 0.3 },
  component "ScaleTween" { from = { 0.5, 0.5, 1 }, to = { 1, 1, 1 }, duration = 0.3 },
  backdrop {},
  dialog "rules" { size = { 860, 560 }, title = "规 则" },
  label "rule_lab" { text = "", fontSize = 22, size = { 750, 430 }, pivot = "TopLeft", at = { -375, 214 } },
  closeButton "close_rule_btn" { at = { 412, 262 } },
}

return panel { depth = 90,
  backdrop {},
  node "bg" {
    dialog "frame" { size = { 900, 660 }, title = "储蓄罐", at = { 0, -14 } },
    sprite "shine" { atlas = "Welfare", picture = "welfare_rays", mode = "Simple", size = { 640, 640 }, at = { 0, 34 }, alpha = 0.45, spinning(40) },
  },
  node "con_obj" {},
  node "pig_outside" { at = { 0, 34 },
    component "ClipPlayer" { clips = { { name = "shake", tracks = { { property = "rotation.z", keys = { { 0, 0 }, { 0.58, 0 }, { 0.64, -7 }, { 0.72, 6 }, { 0.8, -4 }, { 0.88, 2 }, { 0.96, 0 } } } } } } },
    node "pig" { each(5, function(i) return pig(i - 1) end) },
  },
  node "stars" { each(4, function(i) return star(i - 1) end) },
  sprite "gold_num_spr" { picture = "pill", size = { 340, 54 }, at = { 0, 254 },
    icon "icon" { icon = "coin", size = { 58, 58 }, at = { -158, 0 } }, label "gold_num_lab" { style = "gold", text = "0", fontSize = 32, at = { 10, 0 } } },
  each(3, function(i) return hint("tip_" .. i - 1, PIGGY_TIPS[i - 1]) end),
  hint("tip_3", "点击储蓄罐，多敲几下才会碎！"), hint("tip_4", "最后一只储蓄罐，用力敲！"), hint("tip_5", ""),
  button "broken_btn" { text = "敲 碎", look = "orange", size = { 230, 72 }, at = { 0, -290 } },
  label "hammerNum" { style = "caption", text = "0/3", fontSize = 30, pivot = "Left", at = { 190, -290 },
    sprite "part" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_292", mode = "Simple", size = { 54, 54 }, at = { -34, 0 } } },
  iconButton "help_btn" { icon = "help", size = 58, at = { -396, 262 } },
  closeButton "close_btn" { at = { 432, 300 } },
  sprite "mask" { picture = "white", size = { 460, 400 }, alpha = 0.004, hit = true, at = { 0, 34 } },
  texture "hammer_tex" { picture = "pig_aim", size = { 120, 120 }, at = { 64, 106 }, pulsing(1.15, 0.5) },
  node "hammerMouse" { at = { 132, -56 },
    component "ClipPlayer" { clips = { { name = "strike", tracks = { { path = "hammer", property = "rotation.z", ease = "InOutQuad", keys = { { 0, -20 }, { 0.3, -60 }, { 0.45, 42 }, { 0.6, 20 }, { 0.8, -20 } } } } } } },
    node "hammer" { at = { 60, 60 }, texture "picture" { picture = "pig_hammer", size = { 190, 190 }, at = { 0, 70 } } } },
  sprite "congratulate_spr" { picture = "ribbon", size = { 700, 70 }, at = { 0, 236 }, fading(0.4),
    label "text" { style = "title", text = "恭喜获得", fontSize = 36, pivot = "Right", at = { -16, 0 } }, label "pig_gold_lab" { style = "gold", text = "0", fontSize = 44, pivot = "Left", at = { 0, 0 } } },
  button "confirm_btn" { text = "收 下", look = "green", size = { 220, 72 }, at = { 0, -290 } },
  sprite "result_tip_lab" { picture = "tip", size = { 520, 70 }, at = { 0, -236 }, label "text" { text = "这次没有更多储蓄罐了", fontSize = 28 } },
  summary, rules,
}
