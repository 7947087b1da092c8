local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local glow = draw.glow

return deep.fish {
  id = 715, name = "守墓蝎", score = 16, about = "宝库的门，由它看着。",
  rooms = { 14 }, length = 160, height = 170, beat = 0.6, wave = 0.03,
  picture = creatures.shrimp { skin = { "#9048d0", "#e0a8ff", "#280c48" }, claws = 1, marks = glow(28, 0, 16, "#5ff5d8") },
}
