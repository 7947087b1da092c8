-- A row's lowest bet overrides that of its room type in roomInfo.
local ini = require "ini"

local rules = { sign_rule_0 = "凭参赛券报名，人满即开。", match_rule_0 = "共三轮，每轮积分靠前者晋级。", award_rule_0 = "决赛结束后立即发奖。" }

return table.concat {
  ini.section("speed_match_award_0", {
    room_type = 20, gun_min_bet_bigger = 100, ticket_prop_id = 510, ticket_price = 20,
    award_id = { 607, 606, 1 }, award_num = { 1, 1, 50 }, award_describe = { "方天画戟", "开山铜斧", "50钻石" },
  }),
  ini.section("speed_match_rule", rules),
  ini.section("small_speed_match_rule", rules),
  ini.section("prop_match_rule", rules),
  ini.rows("speed_match_time_", { { "start_time", "end_time" }, { "12:00", "14:00" }, { "20:00", "22:00" } }),
  ini.section("speed_match_config", { free_max_money = 100000 }),
}
