local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local spot, glow, fan = draw.spot, draw.glow, draw.fan

local fly = creatures.insect { skin = { "#5a4020", "#e8a030", "#201408" }, length = 70,
    front = draw.fin(fan(76, 36), { "#e0ffe8", "#a0f0ff", "#306058" }, true) .. spot(51.68, 0, 6.12, 6.12, "#ffffff"),
    hind = draw.fin(fan(58, 30), { "#e0ffe8", "#a0f0ff", "#306058" }, true) .. spot(39.44, 0, 5.1, 5.1, "#ffffff") }

return deep.fish {
  id = 612, name = "萤火虫", score = 4, about = "提着小灯笼，给精灵照路。",
  rooms = { 13 }, shoals = true, length = 84, height = 200, beat = 0.4, wave = 0, hit = { 80, -50, 72 },
  picture = function(swing, turn) return fly(swing, turn) .. draw.spot(-36, 0, 30, 19, "#e8ff50") .. glow(-36, 0, 30, "#f8ff90") end,
}
