local groups = require "fish_groups"

local duck = require "mandarin_duck.fish"

return groups.of({ duck, duck }, "#e8508c", { id = 342, name = "鸳鸯戏水", about = "成双成对，一网全收。", rooms = { 10 } })
