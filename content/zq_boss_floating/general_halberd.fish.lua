local floating = require "floating"
local gear = require "gear"
local person = require "person"

local function shout(low, high) return { length = 1, notes = { { 0, ("synth 0.8 sawtooth %d/%d lowpass 1100 tremolo 26 40 fade q 0.04 0.8 0.4"):format(low, high), 0.34 } } } end

return floating { colour = "#ff4a3a", turnsAround = false,
  id = 1591, name = "飞将", about = "手持长戟的飞将，一声断喝震四方。", score = 100, maxScore = 500, rooms = { 28 },
  figure = person { dress = "armour", cloth = "#8a1c2a", plate = "#c8ccd8", right = gear.spear(), head = { face = "human", eyes = "fierce", hat = "plumes", brows = "stern" }, gear.cape "#8a1c2a" },
  files = function() return { ["fishattack_1591.ogg.sound"] = shout(210, 150) } end,
}
