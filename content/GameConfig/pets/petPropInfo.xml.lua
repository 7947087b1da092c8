-- Fish money (431), experience (432) and love (291) are counters, and have no rows.
local ini = require "ini"

local EXCHANGE_ONLY = { 1, 0 } -- the backpack's two operations: exchange, and send

local function prop(id, name, most, description) return { id, name, most, description, 1, EXCHANGE_ONLY } end

return ini.rows("fish_food_", {
  { "prop_id", "name", "max_num", "buy_price", "num_per_bag", "energy", "reduce_grow_time", "des" },
  { 386, "普通鱼食", 9999, 100, 10, 5, 0, "管饱的家常鱼食。" },
  { 387, "高级鱼食", 9999, 500, 10, 10, 10, "吃了长得更快。" },
}) .. ini.rows("pet_prop_", {
  { "prop_id", "name", "max_num", "des", "in_pack", "operations" },
  prop(411, "贝壳", 999, "鱼儿从沙子里翻出来的，可以用来兑换。"),
  prop(412, "珍珠", 999, "圆润光洁，是鱼儿最拿得出手的礼物。"),
  prop(413, "海星", 999, "懒洋洋的小海星，货船经常收购。"),
  prop(414, "珊瑚枝", 999, "一小枝红珊瑚，可以兑换珍贵的鱼儿。"),
  prop(415, "海螺", 999, "贴在耳边，能听见远方的大海。"),
  prop(433, "月光石", 99, "泛着月光的宝石，普通鱼偶尔会带来。"),
  prop(434, "蓝宝石", 99, "像深海一样蓝，稀有鱼偶尔会带来。"),
  prop(435, "祖母绿", 99, "翠绿欲滴，史诗鱼偶尔会带来。"),
  prop(436, "海洋之星", 99, "传说中的珍宝，神话鱼偶尔会带来。"),
})
