-- Bonuses count in tenths of a percent.
local ini = require "ini"

return table.concat {
  ini.rows("match_award_", { { "last_rank", "award_type", "award_describe" }, { 1, 608, 1 }, { 2, 607, 2 }, { 3, 607, 1 }, { 10, 606, 1 }, { 20, 1, 150 },
    { 50, 1, 80 }, { 100, 0, 30000 }, { 200, 0, 10000 } }, 0),
  ini.section("week_award_1", { rank = 1, award_type = 608, award_num = 3 }),
  ini.section("match_conf", {
    min_bet = 100, match_change_bet_min_bigger = 100, max_shot_num = 2000, open_time = "00:00-23:59", open_room = 9,
    max_sign_up_count = 10, init_red_gem_cost = 10, red_gem_add_once = 10, max_red_gem_cost = 50, red_gem_award = 100,
    sign_score_add_once = 10, max_sign_score_add = 50,
  }),
  ini.section("match_rule", {
    sign_rule_0_bigger = "1. 解锁{ffd24a}100倍{-}炮即可报名，每天首次报名免费。",
    sign_rule_1 = "2. 之后每次报名花费{ffd24a}20至50钻石{-}，每天最多十次。",
    sign_rule_2 = "3. 每再次挑战一次，积分加成增加{ffd24a}1%{-}，最高5%。",
    match_rule_0 = "1. 每次报名获得{ffd24a}2000发{-}比赛炮弹，打完即止。",
    match_rule_1_bigger = "2. 比赛炮弹照常消耗金币，{ffd24a}100倍{-}炮以上才能参赛。",
    match_rule_2 = "3. 捕到鱼既得金币也得积分，鱼越大积分越高。",
    rank_rule_0_bigger = "1. 以当天的最高积分参加排名，每天零点重新开始。",
    rank_rule_1 = "2. VIP等级和炮倍越高，积分加成越多。",
    rank_rule_2 = "3. 一周内每天最高积分之和最多者为周冠军。",
    award_rule_0 = "1. 最终积分当天首次达到{ffd24a}2400分{-}，赛后获得100钻石。",
    award_rule_1 = "2. 排名奖励在次日登录时通过邮件发放。",
  }),
  ini.section("match_privilege", {
    min_bet_additional_bigger = 1000, add_bet_per_additional_bigger = 500, additional_per_addbet = 4, additional_max = 80,
  }),
}
