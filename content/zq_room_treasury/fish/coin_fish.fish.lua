local builds = require "fish_builds"
local draw = require "fish_art"
local line, fork, inked = draw.line, draw.fork, draw.inked

return {
  id = 390, name = "铜钱鱼", score = 3, about = "外圆内方，游起来叮当响。",
  rooms = { 29 }, shoals = true, length = 64, height = 190, beat = 0.5, wave = 0.04,
  picture = builds.reefFish(builds.ROUND, { "#ffc82e", "#ffe98f", "#6b3505", rim = 4 }, { "#19b8a0", "#b8ffe8", "#0a4a40", rim = 3 }, fork(48, 66), line("M-34 0a44 42 0 1 1 0 0.1", "#c27410", 4),
    { over = inked("M-8 -17h34v34h-34Z", "#8a1c10", "#6b3505", 4) }),
}
