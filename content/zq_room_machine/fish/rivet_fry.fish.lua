local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local parts = require "machine_parts"
local fork = draw.fork

return deep.fish {
  id = 1210, name = "铆钉鱼", score = 2, about = "流水线上，一分钟能造一百条。",
  rooms = { 17 }, shoals = true, length = 72, height = 130, beat = 0.4,
  picture = builds.reefFish(builds.NEEDLE, { "#d8e8f0", "#ffffff", "#141c2c", rim = 3 }, { "#ff9030", "#ffe0a0", "#141c2c", rim = 2.5 }, fork(46, 58),
    parts.seams(30, -10)),
}
