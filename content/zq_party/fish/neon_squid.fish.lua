local creatures = require "fish_creatures"
local draw = require "fish_art"
local repeated = draw.repeated

return {
  id = 842, name = "霓虹鱿", score = 18, about = "身上的灯跟着鼓点一闪一闪。",
  rooms = { 15 }, length = 170, height = 120, wave = 0, beat = 0.9,
  picture = creatures.squid { skin = { "#ffe14a", "#ff9a2b", "#5a2804" }, suckers = "#fff", marks = repeated(10, 80, 18, function(x) return draw.band(x, 5, x % 4 == 0 and "#ff3a9a" or "#20c8f0", "#fff") end) },
}
