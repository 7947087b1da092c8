local builds = require "fish_builds"
local draw = require "fish_art"

return {
  id = 335, name = "红绸金鱼", score = 4, about = "拖着一条红绸子跳舞。",
  rooms = { 10, 29 }, shoals = true, length = 84, height = 180, beat = 0.8,
  picture = builds.veiled { skin = { "#f5381e", "#ff9a4a", "#6b0c04", rim = 3 }, fins = { "#ff5a2e", "#ffe0c8", "#8a1c08", rim = 2 }, marks = draw.scales(-10, 60, 12, "#ffd24a", 0.6) },
}
