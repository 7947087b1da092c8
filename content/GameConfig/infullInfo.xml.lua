-- What is sold for money. Prices are in tenths of a yuan, but those of premium points in whole yuan.
local ini = require "ini"

local packageKeys = { "item_id", "rmb_num", "money_num", "money_name", "pic_index?", "sort_index?", "restriction_num?", "present_percent?", "is_recommend?" }

-- The gifts of VIP 1 to 8 are sold once each, and the server knows what they hold. Those above are sold a few times a week.
local privilegeGifts = { { "item_id", "vip_level", "price" } }
for level, price in ipairs { 6, 12, 30, 68, 98, 128, 198, 328 } do privilegeGifts[level + 1] = { 80 + level, level, price } end

local dailyGifts = { { "vip_level", "giftName", "price", "prop_id", "prop_num" } }
for i, name in ipairs { "史诗", "暗影", "荣耀", "战魂", "传奇", "凌云", "至尊" } do
  local price = i <= 4 and 328 or 648
  dailyGifts[i + 1] = { 8 + i, name, price, { 0, 1, 318, 319 }, { price * (6500 + 250 * i), price, 4 + i, 4 + i } }
end

-- Whatever is in no other list has its price and its name here.
local specials = {
  packageKeys,
  { 501, 10, 10000, "一元礼包" }, { 508, 100, 80000, "十元礼包" }, { 42, 980, 0, "大额投资" },
  { 10, 280, 0, "黄金贵族礼包" }, { 12111, 60, 0, "黄金贵族礼包" }, { 652, 120, 0, "7天贵族礼包" },
}
for i, price in ipairs { 6, 12, 30, 68, 98 } do table.insert(specials, { 10003 + i, price * 10, 0, "首充礼包" }) end
for i = 2, #privilegeGifts do
  local item, level, price = table.unpack(privilegeGifts[i])
  table.insert(specials, { item, price * 10, 0, ("VIP%d特权礼包"):format(level) })
end
for i = 2, #dailyGifts do
  local level, name, price = table.unpack(dailyGifts[i])
  table.insert(specials, { 9100 + level, price * 10, 0, name .. "VIP礼包" })
end

return table.concat {
  ini.rows("exchange_money_", {
    packageKeys,
    { 511, 60, 30000, "3万金币礼包", 1, 6, 99, 0 },
    { 512, 300, 150000, "15万金币礼包", 2, 5, 99, 0.05, 1 },
    { 513, 980, 490000, "49万金币礼包", 3, 4, 99, 0.1 },
    { 514, 1980, 990000, "99万金币礼包", 4, 3, 99, 0.15 },
    { 515, 3280, 1640000, "164万金币礼包", 5, 2, 99, 0.2 },
    { 516, 6480, 3240000, "324万金币礼包", 6, 1, 99, 0.25 },
  }),
  ini.rows("exchange_gem_", {
    packageKeys,
    { 521, 60, 60, "60钻石", 1, 6, 99, 0 },
    { 522, 300, 300, "300钻石", 2, 5, 99, 0.05, 1 },
    { 523, 980, 980, "980钻石", 3, 4, 99, 0.1 },
    { 524, 1980, 1980, "1980钻石", 4, 3, 99, 0.15 },
    { 525, 3280, 3280, "3280钻石", 5, 2, 99, 0.2 },
    { 526, 6480, 6480, "6480钻石", 6, 1, 99, 0.25 },
  }),
  ini.rows("spe_exchange_money_", specials),
  ini.section("exchange_month_card", { month_card_cost = 280 }),
  ini.rows("shop_gun_", {
    { "gun_id", "item_name", "vv_point_num", "renew_vv_point_num", "item_id", "renew_item_id", "valid_period", "is_shop_show", "sort_index",
      "brief", "describe", "if_money_renew?", "renew_money?",
      "is_discount?", "discount_value?", "discount_price?", "discount_renew_price?", "discount_item_id?", "discount_renew_item_id?", "discount_renew_money?" },
    { 1301, "雷鳗炮", 300, 250, 31, 131, 30, 1, 1, "闪电在鱼群中跳跃", "用10倍以上的炮捕鱼积蓄能量，蓄满后施放闪电。每日签到的金币更多。", 1, 200000,
      1, 8, 240, 200, 231, 331, 160000 },
    { 1302, "极光炮", 680, 580, 32, 132, 30, 1, 2, "一道激光贯穿鱼群", "用10倍以上的炮捕鱼积蓄能量，蓄满后射出激光。购买的金币更多。" },
    { 1420, "不朽战神", 3280, 3280, 34, 134, 9999, 1, 0, "最高炮倍翻一倍", "最高炮倍翻一倍，能量场除外，可随时开关。进入房间仍看原来的炮倍。" },
  }),
  ini.rows("shop_gun_base_", {
    { "gun_base_id", "vv_point_num", "renew_vv_point_num", "item_id", "renew_item_id", "valid_period", "is_shop_show", "sort_index", "brief", "describe" },
    { 616, 680, 580, 61, 161, 30, 1, 2, "卷起一场风暴", "开炮蓄满能量就卷起风暴。每天首次登录，金币补足到2万。" },
    { 617, 300, 250, 62, 162, 30, 1, 1, "每天金币补足到2万", "每天首次登录，金币不足2万时自动补足。每日签到的金币也更多。" },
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
  ini.rows("vip_privilege_gift_", privilegeGifts),
  ini.rows("vip_daily_gift_", dailyGifts),
  ini.rows("quib_point_item_", {
    { "itemId", "price", "name", "sprite_index", "sort_index" },
    { 12201, 6, "6点券", 0, 6 },
    { 12202, 30, "30点券", 1, 5 },
    { 12203, 98, "98点券", 2, 4 },
    { 12204, 198, "198点券", 3, 3 },
    { 12205, 328, "328点券", 4, 2 },
    { 12206, 648, "648点券", 5, 1 },
  }),
  ini.section("global info", { shop_gun_id = { 1302, 1301, 1420 }, game_shop_gun_id = { 1302, 1301, 1420 }, gun_base_id = { 616, 617 } }),
}
