local builds = require "fish_builds"
local costumes = require "costumes"

return {
  id = 822, name = "舞裙鱼", score = 4, about = "转一个圈，裙摆能开成一朵花。",
  rooms = { 15 }, shoals = true, length = 80, height = 170, beat = 0.7,
  picture = builds.veiled { skin = { "#ff6ab8", "#ffd8f0", "#6a0c40", rim = 3 }, fins = { "#ff4aa0", "#fff0ff", "#8a1458", rim = 2 }, marks = costumes.sequins(-10, 50, { "#fff", "#ffd24a" }), eye = 10 },
}
