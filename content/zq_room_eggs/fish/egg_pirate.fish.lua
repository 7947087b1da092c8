local eggs = require "eggs"
local draw = require "fish_art"
local both, line, spot = draw.both, draw.line, draw.spot

return eggs.of({ helmet = { "#e8302a", "#2a2030" }, right = "sabre", over = both(spot(-14, 22, 5, 5, "#fff") .. spot(-34, 8, 5, 5, "#fff"))
    .. line("M22 -42L58 22", "#2a2030", 3) .. spot(41, -15, 11, 11, "#2a2030") },
  { id = 208, name = "海盗蛋", score = 8, about = "只剩一只眼，照样认得金币。", length = 92 })
