local art = require "art"
local creatures = require "fish_creatures"
local draw = require "fish_art"
local spot, inked = draw.spot, draw.inked

return {
  id = 61, name = "黄金头盔鱼", score = 30, about = "头盔上镶着一颗红宝石。",
  rooms = { 29, 9 }, spins = true, glitters = true, length = 170, height = 140, beat = 1, wave = 0, hit = { 96, -50, 58 },
  picture = creatures.horseshoe { skin = { "#ffc21f", "#fff0a0", "#7a3c04" }, over = inked(art.starPath(46, 0, 14, 11, 4), "#f0243a", "#7a3c04") .. spot(43, -4, 3.5, 2.5, "#fff", 0.8) },
}
