local builds = require "fish_builds"

return {
  id = 53, name = "黄金水母", score = 18, about = "连触须都是金丝做的。",
  rooms = { 29 }, spins = true, length = 134, height = 140, beat = 1.3, wave = 0, hit = { 94, -50, 50 },
  picture = builds.jelly { bell = "#ffb81f", arms = "#f58a14", light = "#fff8c8" },
}
