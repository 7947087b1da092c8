local creatures = require "creatures"
local floating = require "floating"

return floating { colour = "#35c86a",
  id = 1553, name = "玉牛", about = "通体碧玉的神牛，身价时高时低。", score = 70, maxScore = 350, rooms = { 7 },
  figure = creatures.beast { skin = "#2f9a6a", belly = "#c8ffe0", mane = "#ffc533", head = "bull", iris = "#ff5a3a", hooves = true, horn = "#fff0c0" },
}
