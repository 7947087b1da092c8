local creatures = require "fish_creatures"

return {
  id = 322, name = "幽灵蛸", score = 22, about = "披着血红的斗篷，眼睛闪着蓝光。",
  rooms = { 6 }, length = 156, height = 200, beat = 1.5, wave = 0, hit = { 98, -70, 58 },
  picture = creatures.octopus { skin = { "#c81f48", "#f0587a", "#3a0418" }, suckers = "#8ff0ff", web = "#7a0c30", ears = true, iris = "#5fe0ff" },
}
