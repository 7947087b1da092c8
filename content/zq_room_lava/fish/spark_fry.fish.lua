local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local fork = draw.fork

return deep.fish {
  id = 1010, name = "火星鱼", score = 2, about = "熔岩里溅出来的一点火星。",
  rooms = { 19 }, shoals = true, length = 72, height = 130, beat = 0.4,
  picture = builds.reefFish(builds.NEEDLE, { "#ffe040", "#fffbd0", "#702808", rim = 3 }, { "#ff8020", "#ffe060", "#702808", rim = 2.5 }, fork(50, 60)),
}
