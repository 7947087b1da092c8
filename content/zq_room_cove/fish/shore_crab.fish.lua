local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, spot = draw.both, draw.spot

return {
  id = 311, name = "小红蟹", score = 12, about = "别的螃蟹横着走，它偏要直着来。",
  rooms = { 4 }, length = 116, height = 200, beat = 0.5, wave = 0, hit = { 90, -56, 70 },
  picture = creatures.crab { skin = { "#f5482e", "#ff9460", "#6b1008" }, marks = both(spot(-8, 24, 7, 7, "#ffd0a8") .. spot(-24, 10, 5, 5, "#ffd0a8")) },
}
