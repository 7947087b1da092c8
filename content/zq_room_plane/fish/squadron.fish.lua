local groups = require "fish_groups"

local biplane = require "biplane.fish"

return groups.of({ biplane, biplane, biplane }, "#2a6ad8", { id = 414, name = "三机编队", about = "三架双翼机同进同退，一网全收。", rooms = { 11 } })
