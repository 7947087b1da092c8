local creatures = require "creatures"
local floating = require "floating"

return floating { colour = "#ff4a2a",
  id = 55, name = "赤龙", about = "深海里的赤色长龙，身价时高时低。", score = 120, maxScore = 600, rooms = { 10 }, size = 1.2,
  figure = creatures.dragon { skin = "#d8262e", belly = "#ffd9a0", iris = "#ffe04a", mane = "#ffb52e", horn = "#fff0c0" },
}
