local eggs = require "eggs"

return eggs.of({ helmet = { "#a65cf2", "#ffd24a" }, right = "hammer", left = "hammer" },
  { id = 212, name = "铁锤蛋", score = 15, about = "抡起双锤，最怕砸到自己。", length = 112 })
