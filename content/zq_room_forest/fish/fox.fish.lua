local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local both, shape, spot, inked = draw.both, draw.shape, draw.spot, draw.inked

return deep.standby {
  id = 671, name = "赤狐", score = 45, about = "脚步轻得踩不响一片落叶。",
  rooms = { 13 }, length = 240, height = 140, beat = 0.9, wave = 0.02,
  picture = creatures.beast { skin = { "#f86820", "#ffb060", "#501808" }, girth = 26, paws = "#402018", ears = "#402018", tail = inked("M0 -5Q26 -26 50 0Q26 26 0 5Z", "#f87828", "#501808") .. shape("M34 -12Q44 -8 50 0Q44 8 34 12Z", "#ffffff"),
    face = both(spot(84, 22, 18, 10, "#fff8ec")) },
}
