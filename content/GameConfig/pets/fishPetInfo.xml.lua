local rows = {
  { "fish_id", "fish_name", "fish_des", "quality", "buy_price", "unlock_level", "output_time", "output_prop_num", "sell_price", "charm", "size" },
  { 150, "小丑鱼", "爱在海葵里捉迷藏。", 1, 1000, 1, 30, { 200, 1 }, { 300, 500, 800 }, 5, 1 },
  { 151, "小海龟", "慢悠悠地陪你很久。", 2, 5000, 2, 60, { 600, 2 }, { 1500, 2500, 4000 }, 12, 2 },
}
local shared = {
  source_type = 1, output_prop_id = { 0, 431 }, grow_need_harvest = { 3, 8, 15 }, need_energy = 10, normal_speed = 3,
  path_num = 2, path_time = { 20, 30 }, hungry_speak = "肚子咕咕叫了……", normal_speak = "今天的水真舒服。", harvest_speak = "有礼物送给你！",
}
for key, value in pairs(shared) do
  for i, row in ipairs(rows) do row[#row + 1] = i == 1 and key or value end
end
return require("ini").rows("fish_pet_", rows)
