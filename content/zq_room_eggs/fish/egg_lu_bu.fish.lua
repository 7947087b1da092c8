local eggs = require "eggs"
local draw = require "fish_art"
local both, spot = draw.both, draw.spot

return eggs.of({ helmet = { "#ffc21f", "#c21f2a" }, cape = "#c21f2a", right = "halberd",
    over = both(draw.limb("M-4 8Q-50 14 -70 50T-104 78", "#ff6a3a", "#3a2412", 4)) .. spot(-8, 0, 10, 10, "#c21f2a") .. spot(-10, -3, 3, 3, "#fff") },
  { id = 224, name = "吕布蛋", score = 80, about = "蛋中吕布，捕获它可以累积奖金。", length = 220, glitters = true })
