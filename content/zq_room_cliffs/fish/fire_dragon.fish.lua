local builds = require "fish_builds"

return {
  id = 388, name = "赤焰龙", score = 500, about = "借着东风而来，所到之处江水通红。",
  rooms = { 28 }, announced = "banner", glitters = true, length = 520, height = 100, beat = 1.8, wave = 0, frames = 16, hit = { 100, -90, 20 },
  picture = builds.dragon { scales = { "#ff8a5a", "#e0241a", "#3a0404" }, flame = { "#ffc21f", "#fffbd0", "#a83004" } },
}
