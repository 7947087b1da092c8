local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, fin, placed, line, spot, band, blade, repeated = draw.both, draw.fin, draw.placed, draw.line, draw.spot, draw.band, draw.blade, draw.repeated

local INK = "#22303a"

return {
  id = 1578, name = "熊猫宝宝", score = 120, about = "背着竹子来玩水，捕获它可以累积奖金。",
  rooms = { 25 }, glitters = true, length = 240, height = 170, beat = 1.3, wave = 0, hit = { 98, -72, 54 },
  picture = creatures.beast { skin = { "#fffdf4", "#e8e4dc", INK, rim = 1.6 }, girth = 44, paws = INK, ears = INK, marks = band(18, 24, INK),
    face = both(placed(76, 16, 25, spot(0, 0, 12, 9.5, INK))), tail = spot(12, 0, 12, 12, INK) .. spot(12, 0, 10.5, 10.5, "#fffdf4"),
    over = placed(-22, 0, 62, draw.limb("M-50 0H50", "#8ad83a", "#1f5410", 8) .. line("M-26 -5v10M0 -5v10M26 -5v10", "#1f5410", 1.6)
      .. repeated(-40, 40, 40, function(degrees) return placed(48, 0, degrees, fin(blade(28, 10), { "#4fb82e", "#b9f76b", "#1f5410", rim = 1 })) end)) },
}
