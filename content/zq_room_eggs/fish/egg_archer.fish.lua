local eggs = require "eggs"
local draw = require "fish_art"
local fin, placed, blade = draw.fin, draw.placed, draw.blade

return eggs.of({ helmet = { "#2f9a6a", "#8a5a1e" }, left = "bow", over = placed(-10, 20, 200, fin(blade(70, 16), { "#ffe25a", "#ff7a2a", "#3a2412" }, true)) },
  { id = 210, name = "弓箭蛋", score = 12, about = "百步穿杨，就是不会射鱼。", length = 104 })
