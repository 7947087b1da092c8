local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local fork, band = draw.fork, draw.band

return deep.fish {
  id = 711, name = "松石鱼", score = 3, about = "祭司项链上最爱逃跑的那一颗。",
  rooms = { 14 }, shoals = true, length = 78, height = 160, beat = 0.5,
  picture = builds.reefFish(builds.SLIM, { "#38b8ff", "#c8f0ff", "#0c3060", rim = 3 }, { "#ffd24a", "#fff8d6", "#6b3505", rim = 2.5 }, fork(46, 62),
    band(26, 9, "#ffd24a") .. band(-14, 9, "#ffd24a")),
}
