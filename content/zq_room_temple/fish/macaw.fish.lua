local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local repeated, placed, fan = draw.repeated, draw.placed, draw.fan

return deep.fish {
  id = 714, name = "金刚鹦鹉", score = 12, about = "还在重复三百年前听来的咒语。",
  rooms = { 14 }, length = 150, height = 210, beat = 0.8, wave = 0, hit = { 84, -60, 60 },
  picture = creatures.bird { skin = { "#f03028", "#ff8060", "#500c08" }, wings = "#ffd020", tips = "#2878f0", beak = "#fff0d0",
    tail = function(swing) return repeated(-2, 2, 1, function(i) return placed(-34, 0, 180 + i * (5 + 2 * swing), draw.fin(fan(70 - 5 * math.abs(i), 14), { "#f03028", "#2878f0", "#500c08" }, true)) end) end },
}
