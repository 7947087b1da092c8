local builds = require "fish_builds"
local draw = require "fish_art"
local both, spot, fan = draw.both, draw.spot, draw.fan

return {
  id = 10, name = "珍珠鱼", score = 7, about = "粉红的裙子上缀满了珍珠。",
  rooms = { 5 }, often = 2,
  length = 88, height = 170, beat = 0.7, spins = true,
  picture = builds.reefFish(builds.PLUMP, { "#ff4f9a", "#ffd0e6", "#6b0a3a", rim = 3 }, { "#c23cff", "#ffc2f0", "#4a0a6b", rim = 3 }, fan(54, 84),
    both(spot(30, 20, 7, 7, "#fff") .. spot(2, 10, 8, 8, "#fff") .. spot(-10, 28, 5, 5, "#fff") .. spot(-32, 10, 6, 6, "#fff"))),
}
