local eggs = require "eggs"
local draw = require "fish_art"
local line, spot = draw.line, draw.spot

return eggs.of({ helmet = { "#2a2030", "#ff7ab0" }, cape = "#f0508c", right = "sword", over = spot(-24, 0, 20, 20, "#463a52") .. line("M-40 -30L-8 30", "#ffd24a", 4) },
  { id = 214, name = "木兰蛋", score = 20, about = "替父从军，谁也没看出来。", length = 134 })
