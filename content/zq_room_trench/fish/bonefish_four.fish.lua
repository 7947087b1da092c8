local groups = require "fish_groups"

local bonefish = require "bonefish.fish"

return groups.of({ bonefish, bonefish, bonefish, bonefish }, "#6a2ab8", { id = 331, name = "大四喜", about = "四条骨头鱼排成一桌，一网全收。", rooms = { 6 } })
