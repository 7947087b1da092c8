local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local spot, fan = draw.spot, draw.fan

return deep.fish {
  id = 613, name = "蓝闪蝶", score = 6, about = "翅膀上沾着月光。",
  rooms = { 13 }, length = 104, height = 220, beat = 0.4, wave = 0, hit = { 80, -50, 72 },
  picture = creatures.insect { skin = { "#303060", "#6060b0", "#101030" }, length = 56,
    front = draw.fin(fan(94, 76), { "#2060f0", "#80f0ff", "#101850" }, true) .. spot(63.92, 0, 12.92, 12.92, "#ffffff"),
    hind = draw.fin(fan(72, 62), { "#6040e0", "#60c8ff", "#101850" }, true) .. spot(48.96, 0, 10.54, 10.54, "#ffe070") },
}
