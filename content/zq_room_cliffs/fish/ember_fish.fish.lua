local builds = require "fish_builds"
local draw = require "fish_art"
local glow, fork = draw.glow, draw.fork

return {
  id = 380, name = "火苗鱼", score = 2, about = "从战船上飘下来的一朵火苗。",
  rooms = { 28 }, shoals = true, length = 60, height = 140, beat = 0.4,
  picture = builds.reefFish(builds.SLIM, { "#ffe23a", "#ff7a1a", "#5a0c04", rim = 3.5 }, { "#ff4a1a", "#ffe96a", "#5a0c04", rim = 2.5 }, fork(54, 64, 0.3), glow(20, 0, 36, "#fff3b0")),
}
