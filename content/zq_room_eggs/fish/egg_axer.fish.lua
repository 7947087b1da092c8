local eggs = require "eggs"
local draw = require "fish_art"
local both, inked = draw.both, draw.inked

return eggs.of({ helmet = { "#8d9db3", "#6b3505" }, right = "axe", over = both(inked("M-6 30Q-4 62 -34 74Q-22 52 -28 30Z", "#fff8d6", "#3a2412")) },
  { id = 205, name = "斧头蛋", score = 5, about = "戴牛角盔的北方来客。", length = 78 })
