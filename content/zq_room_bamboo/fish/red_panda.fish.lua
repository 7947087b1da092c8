local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, fin, line, spot, fan = draw.both, draw.fin, draw.line, draw.spot, draw.fan

return {
  id = 365, name = "小熊猫", score = 25, about = "尾巴上套着九个圈。",
  rooms = { 25 }, length = 176, height = 140, beat = 0.9, wave = 0.03, hit = { 98, -84, 42 },
  picture = creatures.beast { skin = { "#e8681c", "#b8440f", "#3a1404" }, girth = 28, paws = "#3a2018", ears = "#fff3e0", face = both(spot(78, 25, 12, 9, "#fff3e0") .. spot(64, 11, 5, 4, "#fff3e0")),
    tail = fin(fan(52, 34), { "#e8681c", "#b8440f", "#3a1404" }) .. line("M16 -8v16M28 -12v24M40 -13v26", "#ffe0b8", 5) },
}
