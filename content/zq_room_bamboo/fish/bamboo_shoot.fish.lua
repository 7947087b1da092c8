local builds = require "fish_builds"
local draw = require "fish_art"
local fork, repeated, inked = draw.fork, draw.repeated, draw.inked

return {
  id = 368, name = "笋壳鱼", score = 15, about = "一层一层，裹得像根春笋。",
  rooms = { 25 }, length = 126, height = 160, beat = 0.9,
  picture = builds.reefFish(builds.PLUMP, { "#e8c878", "#fff3c8", "#4a3008" }, { "#6ac83a", "#e0ffa0", "#1f5410" }, fork(52, 64, 0.4),
    repeated(-60, 20, 20, function(x) return inked(("M%d -50Q%d -14 %d 0Q%d 14 %d 50h22V-50Z"):format(x + 22, x + 14, x - 6, x + 14, x + 22), x % 40 == 0 and "#b88a3c" or "#d8b060", "#4a3008", 1.6) end), { eye = 8 }),
}
