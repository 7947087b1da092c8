local costumes = require "costumes"
local creatures = require "fish_creatures"

return {
  id = 801, name = "花章鱼", score = 5, about = "八只手都举着，还是不够鼓掌。",
  rooms = { 15 }, length = 86, height = 170, wave = 0, beat = 0.9,
  picture = creatures.octopus { skin = { "#4fe0a8", "#c8ffe0", "#0a5038", rim = 2.5 }, suckers = "#fff3b0", over = costumes.flower(62, 0, 26, "#ff6ab8") },
}
