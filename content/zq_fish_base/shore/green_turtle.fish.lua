local builds = require "fish_builds"

return {
  id = 68, name = "玳瑁", score = 22, about = "背甲像一整块琥珀。",
  rooms = { 4, 8, 9 }, spins = true, length = 150, height = 210, beat = 1.5, wave = 0, hit = { 92, -70, 56 },
  picture = builds.turtle { skin = { "#ffe0a0", "#d9a050", "#5a3008" }, shell = { "#b5601c", "#8a4010", "#3a1804" }, plates = { "#e8821c", "#5a2808", "#ffd24a" } },
}
