local groups = require "fish_groups"

local hammer = require "egg_hammer.fish"

return groups.of({ hammer, hammer, hammer }, "#7a3ad0", { id = 233, name = "铁锤小队", about = "六把锤子，一网全收。", rooms = { 7 } })
