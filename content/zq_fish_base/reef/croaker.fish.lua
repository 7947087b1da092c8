local builds = require "fish_builds"
local draw = require "fish_art"
local fork = draw.fork

return {
  id = 1, name = "小黄鱼", score = 2, about = "成群结队的小不点，一网就能捞上好几条。",
  rooms = { 5 }, shoals = true,
  length = 58, height = 140, beat = 0.5,
  picture = builds.reefFish(builds.SLIM, { "#ffe23a", "#fff7b8", "#8a5a00", rim = 3.5 }, { "#ffb400", "#fff07a", "#8a5a00", rim = 3 }, fork(50, 70), draw.scales(-40, 44, 16, "#c98600")),
}
