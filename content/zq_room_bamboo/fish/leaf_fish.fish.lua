local builds = require "fish_builds"
local draw = require "fish_art"
local line, fork, repeated = draw.line, draw.fork, draw.repeated

return {
  id = 360, name = "竹叶鱼", score = 2, about = "风一吹，分不清是鱼还是竹叶。",
  rooms = { 25 }, shoals = true, length = 68, height = 110, beat = 0.5, hit = { 96, -88, 34 },
  picture = builds.reefFish({ { 104, 0, true }, { 74, 17 }, { 30, 26 }, { -20, 18 }, { -60, 4, true } }, { "#c8f03a", "#f4ffb0", "#2a5a08", rim = 3.5 },
    { "#8ad82a", "#e8ff9a", "#2a5a08", rim = 2.5 }, fork(48, 50, 0.3), repeated(-40, 40, 20, function(x) return line(("M%d -24L%d 0L%d 24"):format(x - 20, x, x - 20), "#5aa81c", 2.5) end)),
}
