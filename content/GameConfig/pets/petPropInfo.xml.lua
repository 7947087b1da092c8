local ini = require "ini"

return ini.rows("fish_food_", {
  { "prop_id", "name", "max_num", "buy_price", "num_per_bag", "energy", "reduce_grow_time", "des" },
  { 386, "普通鱼食", 9999, 100, 10, 5, 0, "管饱的家常鱼食。" },
  { 387, "高级鱼食", 9999, 500, 10, 10, 10, "吃了长得更快。" },
}) .. ini.section("pet_prop_1", { prop_id = 431, name = "珍珠", max_num = 9999, in_pack = 1, des = "宠物鱼的礼物，可以兑换道具。" })
