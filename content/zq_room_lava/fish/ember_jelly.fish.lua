local builds = require "fish_builds"
local deep = require "deep_fish"

return deep.fish {
  id = 1014, name = "火山水母", score = 12, about = "一盏飘在热浪里的灯。",
  rooms = { 19 }, length = 140, height = 140, beat = 1.4, wave = 0, hit = { 94, -40, 54 },
  picture = builds.jelly { bell = "#ff50a0", arms = "#ffb040", light = "#fff0c0" },
}
