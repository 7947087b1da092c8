local creatures = require "fish_creatures"
local draw = require "fish_art"
local line = draw.line

return {
  id = 349, name = "大闸蟹", score = 16, about = "青背金爪，戴一副毛手套。",
  rooms = { 18 }, length = 134, height = 200, beat = 0.6, wave = 0, hit = { 90, -56, 70 },
  picture = creatures.crab { skin = { "#4a7a6a", "#d8b85a", "#14281f" }, cuffs = "#3a2c1c", marks = line("M14 -20Q0 0 14 20M-18 -18Q-6 0 -18 18", "#14281f", 2.5, 0.6) },
}
