local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local spot, repeated, placed, fan = draw.spot, draw.repeated, draw.placed, draw.fan

return deep.sparkling({ "#60ffc0", "#ffe98f" }, {
  id = 604, name = "翡翠孔雀", score = 120, about = "一开屏，林子里就亮了。",
  rooms = { 13 }, length = 300, height = 210, glitters = true, beat = 0.8, wave = 0, hit = { 84, -60, 60 },
  picture = creatures.bird { skin = { "#1878e0", "#40d8e8", "#082850" }, wings = "#20b888", tips = "#ffd24a", beak = "#ffd24a", neck = 14,
    tail = function(swing)
      return repeated(-3, 3, 1, function(i) return placed(-26, 0, 180 + i * (13 + 2 * swing), draw.fin(fan(80, 22), { "#108858", "#90e860", "#083820" }, true) .. spot(64, 0, 8, 7, "#ffd24a") .. spot(64, 0, 4.5, 4, "#1848d0")) end)
    end },
})
