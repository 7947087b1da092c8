local parts = require "match_parts"
local caption = parts.caption

local WINDOW_X, WINDOW, CELL = -410, { 820, 296 }, 175

return panel { depth = 60, component "UIUnasked" {},
  backdrop {},
  dialog { size = { 1010, 620 }, title = "免 费 赛", close = "close_btn",
    label "rank_time_lab" { style = "gold", text = "", fontSize = 26, pivot = "Left", at = { WINDOW_X, 206 } },
    label "open_time_lab" { text = "", fontSize = 20, pivot = "Right", at = { 410, 206 } },
    well "prize_well" { size = { WINDOW[1] + 16, WINDOW[2] + 12 }, at = { 0, 32 } },
    parts.prizes({ WINDOW_X, 32 }, WINDOW, CELL, 0, "award_spr"),
    parts.arrow("left_arrow_spr", "left", { -434, 32 }),
    parts.arrow("right_arrow_spr", "right", { 434, 32 }),
    each({ { "今日最高积分", "player_point_lab" }, { "今日排名", "player_rank_lab" } }, function(row, i)
      local y = -120 - 48 * i + 8
      return { label("own_" .. i) { text = row[1], fontSize = 22, pivot = "Left", at = { WINDOW_X + 86, y } },
        label(row[2]) { style = "gold", text = "0", pivot = "Left", at = { WINDOW_X + 232, y } } }
    end),
    iconButton "rule_spr" { icon = "help", look = "blue", size = 66, text = "规则", at = { WINDOW_X + 34, -180 } },
    button "sign_up_btn" { look = "orange", size = { 300, 92 }, at = { 226, -190 },
      caption("sign_up_spr", { text = "免费报名", fontSize = 36, at = { 0, 3 } }),
      label "resign_up_spr" { style = "caption", text = "再次挑战", fontSize = 30, at = { -46, 14 },
        icon "gem" { icon = "gem", size = { 36, 36 }, at = { 90, 0 } },
        caption("resign_cost_lab", { text = "0", fontSize = 30, at = { 132, 0 } }),
        caption("resign_addition_lab", { text = "", fontSize = 18, at = { 46, -34 } }) },
    },
    caption("matching_lab", { text = "比赛进行中…", fontSize = 30, at = { 226, -190 } }),
    caption("matchNoChance_lab", { text = "今日比赛次数已用完", fontSize = 28, at = { 226, -190 } }),
  },
}
