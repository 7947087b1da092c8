local eggs = require "eggs"
local draw = require "fish_art"
local line = draw.line

return eggs.of({ over = line("M-6 -48L-18 -28L-4 -14L-20 4L-6 20L-20 34L-8 47", "#c8a070", 2.5) },
  { id = 201, name = "新手蛋", score = 2, about = "刚出壳……不，还没出壳。", length = 60, shoals = true })
