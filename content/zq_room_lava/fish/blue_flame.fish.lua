local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local fork = draw.fork

return deep.fish {
  id = 1011, name = "蓝焰鱼", score = 3, about = "越蓝的火，越烫。",
  rooms = { 19 }, shoals = true, length = 80, height = 160, beat = 0.5,
  picture = builds.reefFish(builds.SLIM, { "#48b0ff", "#e0f8ff", "#102868", rim = 3 }, { "#8060ff", "#a0f0ff", "#102868", rim = 2.5 }, fork(52, 66, 0.3)),
}
