local eggs = require "eggs"

return eggs.of({ helmet = { "#2d7cf2", "#ffd24a" }, right = "sword", left = "shield" },
  { id = 206, name = "武士蛋", score = 6, about = "一手剑，一手盾，守卫着古城。", length = 84, shoals = true })
