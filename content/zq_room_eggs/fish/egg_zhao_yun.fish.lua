local eggs = require "eggs"

return eggs.of({ helmet = { "#f0f6ff", "#46a8ff" }, cape = "#8fd0ff", right = "spear", left = "sword", over = eggs.plume "#fff" },
  { id = 225, name = "赵云蛋", score = 45, about = "白袍银枪，七进七出。", length = 182 })
