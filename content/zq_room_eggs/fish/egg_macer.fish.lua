local eggs = require "eggs"

return eggs.of({ helmet = { "#52b84a", "#e8f5a0" }, right = "mace" },
  { id = 204, name = "狼牙蛋", score = 4, about = "狼牙棒比它自己还重。", length = 72, shoals = true })
