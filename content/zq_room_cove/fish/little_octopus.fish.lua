local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, spot = draw.both, draw.spot

return {
  id = 312, name = "小章鱼", score = 16, about = "八条腿各游各的，居然也能往前走。",
  rooms = { 4 }, length = 124, height = 200, beat = 1.1, wave = 0, hit = { 98, -70, 56 },
  picture = creatures.octopus { skin = { "#b876f5", "#e6c4ff", "#42187a" }, suckers = "#ffe0f5", marks = both(spot(70, 16, 8, 7, "#ffe0f5", 0.7) .. spot(52, 30, 5, 5, "#ffe0f5", 0.7)) },
}
