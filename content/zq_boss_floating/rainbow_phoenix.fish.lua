local creatures = require "creatures"
local floating = require "floating"

return floating { colour = "#ff8a2a",
  id = 1585, name = "彩凤", about = "拖着长尾的彩凤，身价时高时低。", score = 90, maxScore = 450, rooms = { 7 },
  figure = creatures.bird { skin = "#ff5a3a", belly = "#ffd24a", iris = "#35c86a", mane = "#ffb52e" },
}
