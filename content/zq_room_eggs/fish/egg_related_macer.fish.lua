local eggs = require "eggs"

return eggs.related(require "egg_macer.fish", { id = 239, name = "连环狼牙蛋", about = "捕获一个，带蓝盘的同伴全部落网。" })
