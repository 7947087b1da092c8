-- It looks like the puffer, whose name it also has, and is worth far more.

local puffer = require "spiny_puffer.fish"

return {
  id = 2005, name = puffer.name, about = "混在刺豚群里，捕到才知道身价。", score = 60, maxScore = 300, row = { ConvertAnimTime = 80 },
  rooms = { 4 }, comes = "sent", announced = "banner", length = 120, height = 170, picture = puffer.picture, template = false,
}
