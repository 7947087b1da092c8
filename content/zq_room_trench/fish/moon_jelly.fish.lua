local builds = require "fish_builds"

return {
  id = 45, name = "月光水母", score = 12, about = "像一盏蓝色的小夜灯。",
  rooms = { 6 }, spins = true, length = 122, height = 140, beat = 1.4, wave = 0, hit = { 94, -50, 50 },
  picture = builds.jelly { bell = "#3ab8ff", arms = "#2a7cf0", light = "#d0faff" },
}
