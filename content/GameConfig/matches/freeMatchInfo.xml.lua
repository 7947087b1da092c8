local ini = require "ini"

return table.concat {
  ini.rows("match_award_", { { "last_rank", "award_type", "award_describe" }, { 1, 607, 1 }, { 2, 606, 2 }, { 3, 606, 1 }, { 10, 1, 100 }, { 20, 1, 50 },
    { 50, 0, 20000 }, { 100, 0, 10000 }, { 200, 0, 5000 } }, 0),
  ini.section("free_match_time_1", { start_time = "00:00", end_time = "23:59" }),
  ini.section("match_rule", {
    sign_rule_0 = "1. 解锁{ffd24a}50倍{-}炮即可报名，每天首次报名免费。",
    sign_rule_1 = "2. 之后每次报名花费{ffd24a}20钻石{-}，每天最多再报三次。",
    sign_rule_2 = "3. 每再次挑战一次，积分加成增加{ffd24a}2%{-}，最高6%。",
    match_rule_0 = "1. 每次报名获得{ffd24a}1500发{-}免费炮弹，打完即止。",
    match_rule_1 = "2. 捕到鱼只得积分，不得金币，鱼越大积分越高。",
    match_rule_2 = "3. 报名即送狂暴和分身各一张，仅限本局使用。",
    match_rule_3 = "4. 中途离开也不要紧，回来可以接着打。",
    rank_rule_0 = "1. 以当天的最高积分参加排名，每天零点重新开始。",
    rank_rule_1 = "2. 最终积分 = 比赛积分 ×（1 + 积分加成）。",
    award_rule_0 = "1. 最终积分当天首次达到{ffd24a}1600分{-}，赛后获得20钻石。",
    award_rule_1 = "2. 排名奖励在次日登录时通过邮件发放。",
  }),
}
