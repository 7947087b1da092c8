local builds = require "fish_builds"

return {
  id = 44, name = "魔鬼鱼", score = 30, about = "扇动双翼，在水中滑翔。",
  rooms = { 5 },
  length = 200, height = 220, beat = 1.6, wave = 0.02, hit = { 76, -34, 76 },
  picture = builds.ray { skin = { "#2f4f86", "#4d86cc", "#0d1a38" }, patch = "#e4f4ff", dots = "#8fe4ff" },
}
