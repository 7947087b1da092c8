local eggs = require "eggs"

return eggs.related(require "egg_spearman.fish", { id = 241, name = "连环长枪蛋", about = "捕获一个，带蓝盘的同伴全部落网。" })
