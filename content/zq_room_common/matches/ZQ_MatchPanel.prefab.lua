local parts = require "match_parts"
local caption = parts.caption

local WEEK_X, WINDOW_X, WINDOW, CELL = -424, -238, { 692, 296 }, 173

-- The champion of the week beside the ranking of the day.
local function champion()
  return {
    card "week" { picture = "card_lit", size = { 236, 404 }, at = { WEEK_X, 8 },
      sprite "light" { picture = "glow", size = { 240, 240 }, at = { 0, 60 }, color = palette.gold, alpha = 0.55 },
      caption("heading", { text = "本周冠军", fontSize = 28, at = { 0, 170 } }),
      icon "crown" { icon = "crown", size = { 84, 84 }, at = { 0, 112 }, pulsing(1.06, 1) },
      label "week_rank_name_lab" { text = "", size = { 216, 34 }, maxLines = 1, at = { 0, 52 } },
      label "week_rank_point_lab" { style = "gold", text = "", size = { 216, 36 }, maxLines = 1, at = { 0, 20 } },
      label "no_week_rank_lab" { style = "dim", text = "虚位以待", at = { 0, 36 }, active = false },
      sprite "rule" { picture = "rule", size = { 200, 3 }, at = { 0, -8 } },
      sprite "award" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_608_2", mode = "Simple", size = { 84, 84 }, at = { -24, -60 } },
      label "dtLab" { style = "gold", text = "X1", fontSize = 30, at = { 54, -66 } },
      label "own_week" { text = "我的本周积分", fontSize = 20, at = { 0, -124 } },
      label "player_week_point_lab" { style = "gold", text = "0", at = { 0, -156 } } },
  }
end

local function signUp()
  return button "sign_up_btn" { look = "orange", size = { 280, 88 }, at = { 336, -222 },
    caption("sign_up_spr", { text = "报名免费，炮弹自费", fontSize = 25, at = { 0, 3 } }),
    caption("gun100_Label", { text = "", fontSize = 18, at = { 0, -24 } }),
    caption("continue_match_spr", { text = "继续比赛", fontSize = 34, at = { 0, 3 } }),
    label "resign_up_spr" { style = "caption", text = "再次挑战", fontSize = 28, at = { -44, 12 },
      caption("Label", { text = "", fontSize = 17, at = { 44, -32 } }),
      icon "gem" { icon = "gem", size = { 34, 34 }, at = { 84, 0 } },
      caption("resign_cost_lab", { text = "0", fontSize = 28, at = { 124, 0 } }) },
  }
end

return panel { depth = 60, component "UIUnasked" {},
  backdrop {},
  dialog { size = { 1150, 640 }, title = "大 奖 赛", close = "close_btn",
    champion(),
    label "rank_time_lab" { style = "gold", text = "", fontSize = 26, pivot = "Left", at = { WINDOW_X, 200 } },
    label "open_time_lab" { text = "", fontSize = 20, pivot = "Right", at = { 454, 200 } },
    well "prize_well" { size = { WINDOW[1] + 16, WINDOW[2] + 12 }, at = { WINDOW_X + WINDOW[1] / 2, 26 } },
    parts.prizes({ WINDOW_X, 26 }, WINDOW, CELL, 23, "gun_award_spr"),
    parts.arrow("left_arrow_spr", "left", { WINDOW_X - 14, 26 }),
    parts.arrow("right_arrow_spr", "right", { WINDOW_X + WINDOW[1] + 22, 26 }),
    label "own_points" { text = "今日最高积分", fontSize = 20, pivot = "Left", at = { WINDOW_X, -152 } },
    label "player_point_lab" { style = "gold", text = "0", pivot = "Left", at = { WINDOW_X + 134, -152 } },
    label "own_rank" { text = "今日排名", fontSize = 20, pivot = "Left", at = { WINDOW_X + 250, -152 } },
    label "player_rank_lab" { style = "gold", text = "", pivot = "Left", at = { WINDOW_X + 344, -152 } },
    sprite "ruby100_spr" { picture = "gem", mode = "Simple", size = { 44, 44 }, at = { WINDOW_X + 312, -222 } },
    label "ruby100_lab" { text = "", fontSize = 22, pivot = "Left", at = { WINDOW_X, -222 } },
    iconButton "rule_spr" { icon = "help", look = "blue", size = 62, at = { WEEK_X - 80, -252 } },
    label "rule_text" { text = "比赛规则", fontSize = 20, pivot = "Left", at = { WEEK_X - 40, -252 } },
    signUp(),
    caption("matching_lab", { text = "比赛进行中…", fontSize = 30, at = { 336, -222 } }),
    caption("matchNoChance_lab", { text = "今日挑战次数已用完", fontSize = 26, at = { 326, -222 } }),
  },
}
