local creatures = require "creatures"
local floating = require "floating"

return floating { colour = "#ffb52e",
  id = 1550, name = "云虎", about = "腾云而来的猛虎，身价时高时低。", score = 60, maxScore = 300, rooms = { 7 },
  figure = creatures.beast { skin = "#ff9a2a", marks = "stripes", markColour = "#3a1c10", head = "cat", iris = "#6ae03a", wings = { "feathers", "#fff4e0", "#ffc533" } },
}
