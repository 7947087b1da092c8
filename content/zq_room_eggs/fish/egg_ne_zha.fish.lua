local eggs = require "eggs"
local draw = require "fish_art"
local both, placed, line, spot, glow = draw.both, draw.placed, draw.line, draw.spot, draw.glow

return eggs.of({ helmet = { "#2a2030", "#e8301c" }, right = "spear", left = "ring",
    under = both(glow(-76, 26, 32, "#ff7a1a") .. placed(-98, 26, 0, eggs.arms.ring)) .. line("M40 -88Q-30 -104 -50 -50T-50 50Q-30 104 40 88", "#f0302a", 9),
    over = both(spot(-18, 32, 18, 18, "#e8301c") .. spot(-20, 34, 15, 15, "#463a52")) },
  { id = 229, name = "哪吒蛋", score = 150, about = "脚踩风火轮，捕获它可以累积奖金。", length = 236, glitters = true })
