local builds = require "fish_builds"

return {
  id = 367, name = "青竹龙", score = 450, about = "竹海的守护神，鳞片像一节节翠竹。",
  rooms = { 25 }, announced = "banner", glitters = true, length = 500, height = 100, beat = 2, wave = 0, frames = 16, hit = { 100, -90, 20 },
  picture = builds.dragon { scales = { "#d0ffb8", "#3fc878", "#0c4a2a" }, flame = { "#ffc21f", "#fffbd0", "#7a4a04" } },
}
