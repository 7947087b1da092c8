local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local spot, fan = draw.spot, draw.fan

return deep.fish {
  id = 1214, name = "巡检蜻蜓", score = 13, about = "哪颗螺丝松了，它第一个知道。",
  rooms = { 17 }, length = 150, height = 220, beat = 0.4, wave = 0, hit = { 80, -80, 72 },
  picture = creatures.insect { skin = { "#f04838", "#ffa080", "#400c08" }, length = 104,
    front = draw.fin(fan(96, 26), { "#a0f8ff", "#e8ffff", "#205070" }, true) .. spot(65.28, 0, 4.42, 4.42, "#ff9030"),
    hind = draw.fin(fan(88, 26), { "#a0f8ff", "#e8ffff", "#205070" }, true) .. spot(59.84, 0, 4.42, 4.42, "#ff9030") },
}
