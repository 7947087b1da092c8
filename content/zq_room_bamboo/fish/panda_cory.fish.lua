local builds = require "fish_builds"
local draw = require "fish_art"
local both, spot, band, fork = draw.both, draw.spot, draw.band, draw.fork

return {
  id = 361, name = "熊猫鼠鱼", score = 4, about = "也长着一对黑眼圈。",
  rooms = { 25 }, shoals = true, length = 76, height = 160, beat = 0.55,
  picture = builds.reefFish(builds.PLUMP, { "#fffdf4", "#ffe8d8", "#22303a", rim = 3 }, { "#22303a", "#8a98a8", "#0c1218", rim = 2.5 }, fork(48, 60),
    both(spot(64, 23, 20, 17, "#22303a")) .. band(-8, 20, "#22303a") .. band(-54, 14, "#22303a")),
}
