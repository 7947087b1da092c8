local builds = require "fish_builds"
local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local repeated, placed, fan = draw.repeated, draw.placed, draw.fan

return deep.standby {
  id = 660, name = "雪鸮", score = 30, about = "森林里的事，它都看在眼里。",
  rooms = { 13 }, length = 200, height = 210, beat = 0.8, wave = 0, hit = { 84, -60, 60 },
  picture = creatures.bird { skin = { "#f8f8ff", "#d8e0f0", "#38405c" }, wings = "#e8ecf8", tips = "#8890b0", beak = "#ffb02e", marks = builds.speckles(30, 3, "#586080"),
    tail = function(swing) return repeated(-2, 2, 1, function(i) return placed(-34, 0, 180 + i * (12 + 2 * swing), draw.fin(fan(40 - 5 * math.abs(i), 20), { "#ffffff", "#a0a8c8", "#38405c" }, true)) end) end },
}
