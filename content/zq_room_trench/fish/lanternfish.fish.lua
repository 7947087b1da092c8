local builds = require "fish_builds"
local draw = require "fish_art"
local both, glow, fork, repeated = draw.both, draw.glow, draw.fork, draw.repeated

return {
  id = 320, name = "萤火鱼", score = 2, about = "两排小灯，照亮海沟的夜。",
  rooms = { 6 }, shoals = true, length = 62, height = 130, beat = 0.5,
  picture = builds.reefFish(builds.SLIM, { "#1f8a9c", "#5ff0d8", "#062a38", rim = 3 }, { "#2fd8c0", "#c8fff0", "#062a38", rim = 2 }, fork(48, 58),
    both(repeated(-40, 40, 20, function(x) return glow(x, 17 + x / 9, 13, "#c8ff6b") end)), { iris = "#c8ff6b" }),
}
