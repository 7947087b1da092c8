local art = require "art"
local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, placed, line, spot, band, scaled = draw.both, draw.placed, draw.line, draw.spot, draw.band, draw.scaled

return {
  id = 394, name = "招财猫", score = 168, about = "一边划水一边招手，为宝殿招来四方财气。",
  rooms = { 29 }, glitters = true, length = 240, height = 160, beat = 1, wave = 0, hit = { 98, -76, 50 },
  picture = creatures.beast { skin = { "#fffdf4", "#f5e8d8", "#5a3418", rim = 1.6 }, girth = 40, ears = "#ff8a7a", marks = spot(-40, 22, 20, 18, "#f5a02a") .. spot(-46, -22, 14, 13, "#3a2c2c") .. band(32, 10, "#e8241a"),
    face = spot(54, -16, 16, 14, "#f5a02a"), tail = draw.limb("M0 0Q30 -4 38 12T24 30", "#f5a02a", "#5a3418", 10),
    over = both(line("M90 10l6 18M86 12l0 19", "#5a3418", 1)) .. placed(-34, -26, 0, scaled(0.8, art.coin)) },
}
