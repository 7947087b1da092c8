local groups = require "fish_groups"

local nautilus = require "nautilus.fish"

return groups.of({ nautilus, nautilus, nautilus }, "#1f7ad0", { id = 330, name = "大三元", about = "三只鹦鹉螺同进同退，捕获它可以累积奖金。", rooms = { 6 } })
