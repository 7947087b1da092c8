local builds = require "fish_builds"
local costumes = require "costumes"

return {
  id = 810, name = "荧光水母", score = 10, about = "自带灯光，哪个舞池都欢迎。",
  rooms = { 15 }, length = 116, height = 140, wave = 0, beat = 1.1,
  picture = builds.jelly { bell = "#20d8e8", arms = "#b8ff4a", light = "#f0ffff", over = costumes.partyHat(88, 0.8, "#ff5a9a") },
}
