local groups = require "fish_groups"

local spearman = require "egg_spearman.fish"

return groups.of({ spearman, spearman, spearman }, "#d8402a", { id = 231, name = "长枪小队", about = "三个一伙，一网全收。", rooms = { 7 } })
