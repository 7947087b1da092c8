local art = require "art"
local eggs = require "eggs"
local draw = require "fish_art"
local both, line, inked = draw.both, draw.line, draw.inked

return eggs.of({ shell = "#c88a56", helmet = { "#2a3a30", "#ffd24a" }, cape = "#1f7a4a", right = "spear",
    under = inked(art.starPath(34, 0, 52, 36, 11), "#1c1620", "#1c1620"), over = both(line("M24 26L32 6", "#1c1620", 5)) },
  { id = 219, name = "张飞蛋", score = 35, about = "一声大吼，震得蛋壳嗡嗡响。", length = 172 })
