local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local line = draw.line

return deep.fish {
  id = 1015, name = "黑曜石蟹", score = 18, about = "钳子比刀还锋利。",
  rooms = { 19 }, length = 150, height = 200, beat = 0.6, wave = 0, hit = { 90, -56, 70 },
  picture = creatures.crab { skin = { "#7858c8", "#c0a8ff", "#180c38" }, claws = 1.15, marks = line("M30 -20L0 0L24 30M0 0L-40 -10M0 0L-14 40M0 0L-6 -44", "#f0e0ff", 2) },
}
