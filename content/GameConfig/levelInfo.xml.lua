local ini = require "ini"

local TOP_LEVEL, LEVELS_A_RANK = 50, 5
local ranks = { "见习水手", "水手", "舵手", "水手长", "二副", "大副", "船长", "舰长", "提督", "海王" }

local experience, titles = {}, {}
for level = 1, TOP_LEVEL do
  if level < TOP_LEVEL then experience["up_experience_" .. level] = 200 * level * level + 20 * level * level * level end
  titles["military_rank_" .. level] = ranks[(level - 1) // LEVELS_A_RANK + 1]
end
return ini.section("uplevel_experience", experience) .. ini.section("military_rank", titles)
