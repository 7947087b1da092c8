local parts = require "match_parts"

local function gems(place)
  return { icon "gem" { icon = "gem", size = { 32, 32 }, at = { place, 0 } }, label "award_num" { style = "gold", text = "0", fontSize = 22, at = { place + 36, 0 } } }
end

return parts.result("比赛成绩", {
  node "scoreContent" { at = { 0, -39 },
    parts.line("match_point_spr", "match_point_lab", "比赛积分", 210),
    parts.line("challenge_add_coeff_spr", "challenge_add_coeff_lab", "挑战加成", 146),
    parts.line("final_match_point_spr", "final_match_point_lab", "最终积分", 68, { picture = "field", size = { 420, 66 } }),
    label "first_award_tip_lab" { text = "", fontSize = 22, at = { -38, -4 }, gems(168) },
    sprite "get_award_tip_lab" { picture = "ribbon", size = { 420, 40 }, at = { 0, -4 }, label "text" { text = "恭喜获得首次积分奖励", fontSize = 22, at = { -40, 0 } }, gems(92) },
  },
  parts.place(),
  button "sign_up_btn" { look = "orange", size = { 300, 84 }, at = { 0, -220 },
    parts.caption("confirm_spr", { text = "确 定", fontSize = 34, at = { 0, 3 } }),
    label "resign_up_spr" { style = "caption", text = "再次挑战", fontSize = 28, at = { -46, 14 },
      icon "gem" { icon = "gem", size = { 34, 34 }, at = { 90, 0 } },
      parts.caption("resign_cost_lab", { text = "0", fontSize = 28, at = { 130, 0 } }),
      parts.caption("resign_coeff_lab", { text = "", fontSize = 18, at = { 46, -34 } }) },
  },
})
