local groups = require "fish_groups"

local crab = require "cool_crab.fish"

return groups.of({ crab, crab, crab, crab }, "#a02cc8", { id = 843, name = "螃蟹乐队", about = "四只墨镜蟹同台演出，一网全收。", rooms = { 15 } })
