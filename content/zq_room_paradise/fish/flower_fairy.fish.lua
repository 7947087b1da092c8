local fairy = require "flower_fairy"

return fairy { id = 522, name = "百花蝶仙", about = "她停在哪里，哪里就是春天。", score = 100, rooms = { 26 }, wing = { "#ff8ac8", "#fff0a0" }, robe = "#ffd0ec", hair = "#ff6aa8" }
