local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local repeated, placed, fan = draw.repeated, draw.placed, draw.fan

return deep.sparkling({ "#ffe060", "#ff5a1a" }, {
  id = 1083, name = "不死鸟", score = 200, about = "每一次熄灭，都是为了再烧起来。",
  rooms = { 19 }, length = 330, height = 210, glitters = true, beat = 0.8, wave = 0, hit = { 84, -60, 60 },
  picture = creatures.bird { skin = { "#ff5020", "#ffc040", "#601008" }, wings = "#ffa020", tips = "#fff8b0", beak = "#ffe040", neck = 10,
    tail = function(swing) return repeated(-2, 2, 1, function(i) return placed(-34, 0, 180 + i * (13 + 2 * swing), draw.fin(fan(74 - 5 * math.abs(i), 20), { "#f03018", "#ffe860", "#601008" }, true)) end) end },
})
