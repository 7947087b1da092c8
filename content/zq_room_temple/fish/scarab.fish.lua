local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local line, glow = draw.line, draw.glow

return deep.fish {
  id = 713, name = "圣甲虫", score = 8, about = "每天早上，把太阳推上神殿。",
  rooms = { 14 }, length = 108, height = 200, beat = 0.6, wave = 0, hit = { 90, -56, 70 },
  picture = creatures.crab { skin = { "#28a8d8", "#ffd24a", "#0c2848" }, claws = 0.6, marks = line("M16 -44Q26 0 16 44M20 0H-46", "#ffd24a", 4) .. glow(-12, 20, 14, "#80ffe0") },
}
