local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local both, shape, line, inked = draw.both, draw.shape, draw.line, draw.inked

return deep.fish {
  id = 616, name = "松鼠", score = 18, about = "尾巴是它的舵，也是它的被子。",
  rooms = { 13 }, length = 150, height = 140, beat = 0.9, wave = 0.02,
  picture = creatures.beast { skin = { "#e08030", "#ffc880", "#502408" }, girth = 28, tail = inked("M0 -5Q26 -26 50 0Q26 26 0 5Z", "#e89040", "#502408") .. shape("M34 -12Q44 -8 50 0Q44 8 34 12Z", "#fff0d0"),
    marks = line("M40 0H-60", "#703810", 6) .. both(line("M34 12H-54", "#fff0d0", 4)) },
}
