-- It looks like the puffer, and is worth far more.

return {
  id = 2005, name = "刺豚王", about = "混在刺豚里的王者，捕到才知道身价。", score = 60, maxScore = 300, row = { ConvertAnimTime = 80 },
  rooms = { 4 }, comes = "sent", announced = "banner", length = 120, height = 170, picture = require("spiny_puffer.fish").picture, template = false,
}
