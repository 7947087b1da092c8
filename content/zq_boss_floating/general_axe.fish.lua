local floating = require "floating"
local gear = require "gear"
local person = require "person"

return floating { colour = "#8a6aff", turnsAround = false,
  id = 1592, name = "猛将", about = "环眼虬髯的猛将，喝断过一座桥。", score = 100, maxScore = 520, rooms = { 28 },
  figure = person { dress = "armour", cloth = "#2a2a4a", plate = "#4a5470", bulk = 1.12, right = gear.axe(), head = { face = "plump", eyes = "round", beard = "full", brows = "bushy", hat = "helmet" } },
  files = function() return { ["fishattack_1592.ogg.sound"] = { length = 1.2, notes = { { 0, "synth 1 sawtooth 130/90 lowpass 900 tremolo 22 50 fade q 0.04 1 0.5", 0.38 } } } } end,
}
