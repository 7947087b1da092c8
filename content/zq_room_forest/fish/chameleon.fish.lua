local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local repeated, band = draw.repeated, draw.band

return deep.standby {
  id = 669, name = "变色龙", score = 35, about = "今天心情不错，所以是彩色的。",
  rooms = { 13 }, length = 260, height = 110, beat = 1.3, wave = 0.06, hit = { 102, -84, 28 },
  picture = creatures.lizard { skin = { "#38d0a0", "#d8f860", "#0c4030" }, head = { { 104, 0 }, { 96, 12 }, { 72, 19 }, { 48, 13 }, { 44, 0 } }, eye = { 80, 12, 4.5, "#ffb02e" },
    marks = repeated(-90, 40, 26, function(x) return band(x - 14, 7, "#ff68b0") .. band(x - 2, 4, "#ffe040") end) },
}
