local builds = require "fish_builds"
local draw = require "fish_art"
local line, glow, fork, repeated = draw.line, draw.glow, draw.fork, draw.repeated

return {
  id = 321, name = "玻璃鱼", score = 4, about = "通体透明，连骨头都数得清。",
  rooms = { 6 }, shoals = true, length = 78, height = 160, beat = 0.6,
  picture = builds.reefFish(builds.PLUMP, { "#6ab8ff99", "#c8ecffbb", "#d9f5ff", rim = 3 }, { "#8fd0ff", "#e9fcff", "#d9f5ff", rim = 2 }, fork(48, 62),
    glow(26, 0, 30, "#ff7ad0") .. repeated(-40, 30, 14, function(x) return line(("M%d -24L%d 0L%d 24"):format(x - 10, x, x - 10), "#fff", 3) end)),
}
