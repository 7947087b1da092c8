local creatures = require "creatures"
local floating = require "floating"

return floating { colour = "#9fe4ff",
  id = 1551, name = "霜狼", about = "踏霜而行的独狼，身价时高时低。", score = 60, maxScore = 320, rooms = { 7 },
  figure = creatures.beast { skin = "#8fa4d8", mane = "#e8f4ff", head = "dog", iris = "#35e0ff" },
}
