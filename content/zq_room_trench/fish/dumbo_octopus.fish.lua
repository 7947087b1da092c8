local creatures = require "fish_creatures"

return {
  id = 324, name = "小飞象章鱼", score = 10, about = "扇着两只大耳朵，在深海里飞。",
  rooms = { 6 }, length = 110, height = 200, beat = 1.2, wave = 0, hit = { 98, -66, 56 },
  picture = creatures.octopus { skin = { "#ffb84a", "#ffe6a8", "#7a3a08" }, suckers = "#fff8e0", web = "#f5903a", ears = true },
}
