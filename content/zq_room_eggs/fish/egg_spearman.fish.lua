local eggs = require "eggs"

return eggs.of({ helmet = { "#c8d2de", "#c8402a" }, right = "spear", over = eggs.plume "#e8301c" },
  { id = 209, name = "长枪蛋", score = 10, about = "红缨一抖，枪出如龙。", length = 100 })
