local ini = require "ini"

return table.concat {
  ini.rows("match_award_", { { "last_rank", "award_type", "award_describe" }, { 1, 606, 1 }, { 10, 1, 50 }, { 50, 0, 5000 } }, 0),
  ini.section("free_match_time_1", { start_time = "10:00", end_time = "22:00" }),
  ini.section("match_rule", {
    sign_rule_0 = "解锁{ffd24a}50倍{-}炮即可免费报名。",
    match_rule_0 = "每局1500发免费炮弹，捕鱼获得积分。",
    rank_rule_0 = "按当天的最高积分排名。",
    award_rule_0 = "比赛结束后，奖励通过邮件发放。",
  }),
}
