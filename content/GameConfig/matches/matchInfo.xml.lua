local ini = require "ini"

return table.concat {
  ini.rows("match_award_", { { "last_rank", "award_type", "award_describe" }, { 1, 608, 1 }, { 3, 607, 1 }, { 10, 606, 1 }, { 50, 1, 50 } }, 0),
  ini.section("week_award_1", { rank = 1, award_type = { 605, 1 }, award_num = { 1, 500 } }),
  ini.section("match_conf", {
    min_bet = 2000, match_change_bet_min_bigger = 2000, max_shot_num = 2000, open_time = "08:00-23:00", open_room = 9,
    max_sign_up_count = 10, init_red_gem_cost = 10, red_gem_add_once = 10, max_red_gem_cost = 50, red_gem_award = 20,
    sign_score_add_once = 1, max_sign_score_add = 5,
  }),
  ini.section("match_rule", {
    sign_rule_0_bigger = "解锁{ffd24a}2000倍{-}炮即可报名，每天首次免费。",
    match_rule_0 = "每局2000发炮弹，捕鱼获得积分。",
    match_rule_1_bigger = "炮倍越高，积分加成越多。",
    rank_rule_0_bigger = "按当天的最高积分排名。",
    award_rule_0 = "比赛结束后，奖励通过邮件发放。",
  }),
  ini.section("match_privilege", {
    min_bet_additional_bigger = 1000, add_bet_per_additional_bigger = 1000, additional_per_addbet = 1, additional_max = 8,
  }),
}
