local eggs = require "eggs"
local draw = require "fish_art"
local both, spot = draw.both, draw.spot

return eggs.of({ helmet = { "#f5a62b", "#8a4a14" }, right = "club", over = both(spot(-14, 22, 7, 6, "#6b3505") .. spot(-36, 10, 6, 5, "#6b3505")) },
  { id = 202, name = "原始蛋", score = 3, about = "披着兽皮，扛着木棒。", length = 66, shoals = true })
