local parts = require "match_parts"

return parts.result("比赛成绩", {
  node "scoreContent" { at = { 0, -39 },
    parts.line("match_point_spr", "match_point_lab", "比赛积分", 220),
    parts.line("vip_add_coeff_spr", "vip_add_coeff_lab", "VIP加成", 166),
    parts.line("bet_add_coeff_spr", "bet_add_coeff_lab", "炮倍加成", 112),
    parts.line("challenge_add_coeff_spr", "challenge_add_coeff_lab", "挑战加成", 58),
    parts.line("final_match_point_spr", "final_match_point_lab", "最终积分", -8, { picture = "field", size = { 420, 62 } }),
    label "first_award_tip_lab" { text = "", fontSize = 20, at = { -38, -66 },
      icon "gem" { icon = "gem", size = { 32, 32 }, at = { 158, 0 } }, label "amount" { style = "gold", text = "100", fontSize = 22, at = { 194, 0 } } },
    sprite "get_award_tip_lab" { picture = "ribbon", size = { 420, 38 }, at = { 0, -66 },
      label "text" { text = "恭喜获得首次积分奖励", fontSize = 20, at = { -40, 0 } },
      icon "gem" { icon = "gem", size = { 32, 32 }, at = { 84, 0 } }, label "amount" { style = "gold", text = "100", fontSize = 22, at = { 122, 0 } } },
  },
  parts.place(),
  button "sign_up_btn" { look = "orange", size = { 300, 84 }, at = { 0, -220 },
    parts.caption("again", { text = "再次挑战", fontSize = 28, at = { -46, 14 } }),
    icon "gem" { icon = "gem", size = { 34, 34 }, at = { 44, 14 } },
    parts.caption("resign_cost_lab", { text = "0", fontSize = 28, at = { 84, 14 } }),
    parts.caption("Label", { text = "", fontSize = 18, at = { 0, -20 } }) },
  parts.caption("matchNoChance_spr", { text = "今日挑战次数已用完", fontSize = 26, at = { 0, -220 } }),
})
