local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local fork = draw.fork

return deep.fish {
  id = 710, name = "翡翠鱼", score = 2, about = "从神像眼里掉下来的碎玉。",
  rooms = { 14 }, shoals = true, length = 72, height = 130, beat = 0.45,
  picture = builds.reefFish(builds.NEEDLE, { "#48f0c0", "#d8fff0", "#0c4838", rim = 3 }, { "#30c8a0", "#d8fff0", "#0c4838", rim = 2.5 }, fork(48, 58)),
}
