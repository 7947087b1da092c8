local builds = require "fish_builds"
local draw = require "fish_art"

return {
  id = 383, name = "烈焰斗鱼", score = 12, about = "战旗一样的尾巴，见谁都想比划两下。",
  rooms = { 28 }, length = 124, height = 180, beat = 0.9,
  picture = builds.veiled { skin = { "#1f4ad8", "#3ad0f0", "#0a1450" }, fins = { "#f0241e", "#ffe23a", "#6b0c04" }, marks = draw.scales(-10, 60, 9, "#8ff0ff", 0.7), eye = 6.5, iris = "#ffe14a" },
}
