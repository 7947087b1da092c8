local eggs = require "eggs"
local draw = require "fish_art"
local both, fin, placed, blade = draw.both, draw.fin, draw.placed, draw.blade

return eggs.of({ shell = "#3c4468", helmet = { "#262c48", "#e8302a" }, right = "star", left = "star", under = both(placed(-40, 4, 166, fin(blade(66, 16), { "#e8302a", "#ff7a5a", "#3a2412" }))) },
  { id = 213, name = "忍者蛋", score = 18, about = "来无影，去无踪，其实是个皮蛋。", length = 116 })
