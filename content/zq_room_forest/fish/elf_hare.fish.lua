local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local shape, spot = draw.shape, draw.spot

return deep.standby {
  id = 653, name = "月光兔", score = 22, about = "只在精灵跳舞的夜里出来。",
  rooms = { 13 }, length = 170, height = 140, beat = 0.9, wave = 0.02,
  picture = creatures.beast { skin = { "#f0f0ff", "#d0c8f8", "#484078" }, ears = "#ffb0d0", longEars = 62, tail = spot(14, 0, 15, 15, "#fff"),
    marks = shape("M-4 -16A17 17 0 1 0 -4 16A22 22 0 0 1 -4 -16Z", "#ffd24a") },
}
