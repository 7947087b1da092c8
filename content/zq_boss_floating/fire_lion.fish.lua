local creatures = require "creatures"
local floating = require "floating"

return floating { colour = "#ff6a2a",
  id = 1554, name = "火麒麟兽", about = "踏着火光的小麒麟，身价时高时低。", score = 80, maxScore = 400, rooms = { 7 },
  figure = creatures.beast { skin = "#d8402a", belly = "#ffd9a0", mane = "#ffb52e", marks = "scales", head = "dragon", iris = "#ffe04a", hooves = true },
}
