local ini = require "ini"

return ini.rows("artifact_level_", { { "gold_num" }, { 10000 }, { 50000 }, { 200000 } }) .. ini.rows("", {
  { "card_id", "fish_name", "fish_type", "card_color", "gold_num", "artifact_types", "appear_room", "card_info" },
  { 13041, "海龟", 41, 1, 2000, 1, 5, "背着厚厚的壳，见过大世面。" },
  { 13051, "金龙", 51, 3, 50000, 1, 5, "传说中守护宝藏的神龙。" },
})
