local creatures = require "fish_creatures"
local draw = require "fish_art"
local band = draw.band

return {
  id = 362, name = "樱花虾", score = 6, about = "溪水里飘着的一片花瓣。",
  rooms = { 25 }, length = 96, height = 150, beat = 0.5, wave = 0, hit = { 84, -92, 34 },
  picture = creatures.shrimp { skin = { "#ff7a9c", "#ffe0e8", "#8a1c44" }, marks = band(24, 9, "#fff") },
}
