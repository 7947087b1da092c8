local groups = require "fish_groups"

local ninja = require "egg_ninja.fish"

return groups.of({ ninja, ninja }, "#19a890", { id = 234, name = "忍者双煞", about = "形影不离，一网全收。", rooms = { 7 } })
