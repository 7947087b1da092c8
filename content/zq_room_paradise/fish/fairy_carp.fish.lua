local builds = require "fish_builds"
local draw = require "fish_art"
local both, line, band = draw.both, draw.line, draw.band

return {
  id = 569, name = "七彩仙鲤", score = 110, about = "喝瑶池水长大，捕获它可以累积奖金。",
  rooms = { 26 }, glitters = true, length = 280, height = 180, beat = 1.5, wave = 0.06, hit = { 98, -80, 42 },
  picture = builds.veiled { skin = { "#fff", "#fff", "#5a2a8c", rim = 1.2 }, fins = { "#9a5af5", "#8ff5ff", "#5a2a8c", rim = 0.9 }, eye = 4.5,
    marks = table.concat(each({ "#9a5af5", "#3a9cff", "#3fe0a0", "#ffe23a", "#ff9a4a", "#ff6aa0" }, function(colour, i) return band(i * 20 - 30, 21, colour) end)) .. draw.scales(-10, 66, 7, "#fff", 0.8),
    over = both(line("M98 6Q112 20 92 34", "#ffd24a", 1.2)) },
}
