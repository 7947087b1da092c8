local floating = require "floating"
local gear = require "gear"
local person = require "person"

local function shout(low, high, seconds) return { length = seconds + 0.2, notes = { { 0, ("synth %g sawtooth %d/%d lowpass 1000 tremolo 18 40 fade q 0.05 %g %g"):format(seconds, low, high, seconds, seconds * 0.5), 0.34 } } } end

return floating { colour = "#35c86a", turnsAround = false,
  id = 1593, name = "美髯公", about = "长髯过腹的名将，刀出必有回响。", score = 110, maxScore = 560, rooms = { 28 },
  figure = person { dress = "armour", skin = "#d8785a", cloth = "#1f7a4a", plate = "#c8a04a", right = gear.sabre(), head = { face = "human", eyes = "calm", beard = "long", hat = "scholar", hatColour = "#1f7a4a" }, gear.cape "#1f7a4a" },
  files = function() return { ["fishattack_1593.ogg.sound"] = shout(170, 120, 0.9), ["fishdead_1593.ogg.sound"] = shout(150, 70, 1.4) } end,
}
