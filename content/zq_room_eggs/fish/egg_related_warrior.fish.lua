local eggs = require "eggs"

return eggs.related(require "egg_warrior.fish", { id = 243, name = "连环武士蛋", about = "捕获一个，带蓝盘的同伴全部落网。" })
