local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local spot, fan = draw.spot, draw.fan

return deep.sparkling({ "#e090ff", "#80ffff" }, {
  id = 605, name = "幻梦蝶", score = 60, about = "一碰就散成满天的磷光。",
  rooms = { 13 }, length = 220, height = 220, beat = 0.9, wave = 0, hit = { 80, -50, 72 },
  picture = creatures.insect { skin = { "#f0e0ff", "#c090f0", "#401870" }, length = 64,
    front = draw.fin(fan(98, 80), { "#a040f0", "#ffb0f8", "#401870" }, true) .. spot(66.64, 0, 13.6, 13.6, "#80ffff"),
    hind = draw.fin(fan(84, 60), { "#ff60c0", "#ffe8a0", "#401870" }, true) .. spot(57.12, 0, 10.2, 10.2, "#ffffff") },
})
