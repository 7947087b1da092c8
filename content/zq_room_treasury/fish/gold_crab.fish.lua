local creatures = require "fish_creatures"
local draw = require "fish_art"
local spot, inked = draw.spot, draw.inked

return {
  id = 71, name = "八方来财蟹", score = 40, about = "八条腿，把八方的财都搂过来。",
  rooms = { 29 }, spins = true, glitters = true, length = 190, height = 200, beat = 0.7, wave = 0, hit = { 90, -56, 70 },
  picture = creatures.crab { skin = { "#ffc21f", "#ffe98f", "#7a3c04" }, claws = 1.05, over = spot(-4, 0, 25, 25, "#7a3c04") .. spot(-4, 0, 23, 23, "#19b890") .. inked("M-12 -8h16v16h-16Z", "#ffd24a", "#0a4a40") },
}
