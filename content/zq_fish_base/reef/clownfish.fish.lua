local builds = require "fish_builds"
local draw = require "fish_art"
local band, fan = draw.band, draw.fan

return {
  id = 8, name = "小丑鱼", score = 4, about = "橙底白条，海葵丛里的常客。",
  rooms = { 5 }, shoals = true, often = 2,
  length = 76, height = 160, beat = 0.6, spins = true,
  picture = builds.reefFish(builds.PLUMP, { "#ff6a14", "#ffa63a", "#5a1c00", rim = 3 }, { "#ff6a14", "#ffb257", "#20120c", rim = 4 }, fan(48, 60),
    band(44, 13, "#fff", "#20120c") .. band(-2, 16, "#fff", "#20120c") .. band(-46, 9, "#fff", "#20120c")),
}
