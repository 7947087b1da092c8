local builds = require "fish_builds"
local deep = require "deep_fish"
local parts = require "machine_parts"

return deep.fish {
  id = 1217, name = "巡航鳐", score = 34, about = "雷达上找不到它，炮口前可不一定。",
  rooms = { 17 }, length = 224, height = 220, beat = 1.6, wave = 0, hit = { 80, -36, 76 },
  picture = builds.ray { skin = { "#9068e8", "#d8c8ff", "#1c1048" }, patch = "#5ff5ff", dots = "#fff040", marks = parts.seams(40, -6) .. parts.cog(20, 15, "#e0e8f0") },
}
