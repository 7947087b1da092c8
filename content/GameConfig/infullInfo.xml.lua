-- What is sold for money. Prices are in tenths of a yuan, but those of premium points in whole yuan.
local ini = require "ini"

local packageKeys = { "item_id", "rmb_num", "money_num", "money_name", "pic_index", "sort_index", "restriction_num", "is_recommend" }

return table.concat {
  ini.rows("exchange_money_", {
    packageKeys,
    { 511, 60, 30000, "3万金币", 1, 1, 99 },
    { 512, 300, 150000, "15万金币", 2, 2, 99, 1 },
    { 513, 980, 490000, "49万金币", 3, 3, 99 },
    { 514, 1980, 990000, "99万金币", 4, 4, 99 },
    { 515, 3280, 1640000, "164万金币", 5, 5, 99 },
    { 516, 6480, 3240000, "324万金币", 6, 6, 99 },
  }),
  ini.rows("exchange_gem_", {
    packageKeys,
    { 521, 60, 60, "60钻石", 1, 1, 99 },
    { 522, 300, 300, "300钻石", 2, 2, 99, 1 },
    { 523, 980, 980, "980钻石", 3, 3, 99 },
    { 524, 1980, 1980, "1980钻石", 4, 4, 99 },
    { 525, 3280, 3280, "3280钻石", 5, 5, 99 },
    { 526, 6480, 6480, "6480钻石", 6, 6, 99 },
  }),
  ini.rows("spe_exchange_money_", { packageKeys, { 501, 10, 10000, "一元礼包" }, { 508, 100, 80000, "十元礼包" }, { 10, 300, 0, "月卡" } }),
  ini.section("exchange_month_card", { month_card_cost = 300 }),
  ini.rows("shop_gun_", {
    { "gun_id", "item_name", "vv_point_num", "renew_vv_point_num", "item_id", "renew_item_id", "valid_period", "is_shop_show", "brief" },
    { 1301, "雷鳗炮", 300, 250, 31, 131, 30, 1, "闪电在鱼群中跳跃" },
    { 1302, "极光炮", 680, 580, 32, 132, 30, 1, "一道激光贯穿鱼群" },
  }),
  ini.rows("shop_gun_base_", {
    { "gun_base_id", "vv_point_num", "renew_vv_point_num", "item_id", "renew_item_id", "valid_period", "is_shop_show", "brief" },
    { 616, 680, 580, 61, 161, 30, 1, "卷起一场风暴" },
    { 617, 300, 250, 62, 162, 30, 1, "每日签到的金币更多" },
  }),
  ini.rows("lucky_", {
    { "item_id", "good_id", "good_num", "vv_point_num", "old_vv_point_num", "discounted" },
    { 71, 310, 50, 60, 100, 6 },
    { 72, 309, 50, 60, 100, 6 },
    { 73, 364, 50, 60, 100, 6 },
    { 74, 318, 10, 120, 200, 6 },
    { 75, 319, 10, 120, 200, 6 },
    { 76, 1301, 30, 180, 300, 6 },
  }),
  ini.rows("shop_buy_item_3d_", { { "goods_id", "goods_num", "gem_num" }, { 310, 50, 100 }, { 309, 50, 100 }, { 364, 50, 100 } }),
  ini.rows("vip_privilege_gift_", { { "item_id", "vip_level", "price" }, { 81, 1, 60 }, { 82, 2, 300 } }),
  ini.rows("vip_daily_gift_", {
    { "vip_level", "price", "prop_id", "prop_num" },
    { 1, 60, { 0, 1, 309, 310 }, { 30000, 10, 2, 2 } },
    { 2, 120, { 0, 1, 318, 319 }, { 60000, 20, 1, 1 } },
  }),
  ini.rows("quib_point_item_", {
    { "itemId", "price", "name", "sprite_index", "sort_index" },
    { 12201, 6, "6点券", 0, 1 },
    { 12202, 30, "30点券", 1, 2 },
    { 12203, 98, "98点券", 2, 3 },
  }),
  ini.section("global info", { shop_gun_id = { 1302, 1301 }, game_shop_gun_id = { 1302, 1301 }, gun_base_id = { 616, 617 } }),
}
