local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, shape, spot = draw.both, draw.shape, draw.spot

return {
  id = 548, name = "玉兔", score = 18, about = "不捣药的时候，就来瑶池玩水。",
  rooms = { 26 }, length = 132, height = 150, beat = 0.7, wave = 0, hit = { 98, -72, 46 },
  picture = creatures.beast { skin = { "#ffffff", "#f0e4f5", "#7a5a8c" }, girth = 36, ears = "#ff9ac0", longEars = 66, tail = spot(16, 0, 15, 15, "#7a5a8c") .. spot(16, 0, 13, 13, "#fff"),
    marks = shape("M-22 -14a16 16 0 1 0 0 28a20 20 0 0 1 0 -28Z", "#ffd24a"), face = both(spot(72, 24, 7, 5, "#ffb0c8")) },
}
