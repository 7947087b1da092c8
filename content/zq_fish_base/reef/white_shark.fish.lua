local builds = require "fish_builds"
local draw = require "fish_art"
local line = draw.line

return {
  id = 28, name = "大白鲨", score = 60, about = "海中霸王，捕获它可以累积奖金。",
  rooms = { 5 }, often = 2,
  length = 300, height = 120, beat = 1.3, hit = { 98, -88, 26 },
  picture = builds.bigSwimmer {
    side = builds.SHARK, skin = { "#6480a6", "#f2f7ff", "#1a2744" }, marks = builds.gills "#1a2744" .. line("M-8 -11l12 6M-12 -7l11 6", "#e8f0ff", 0.9, 0.7), eye = { 80, 11.5 },
  },
}
