return area { layer = 5, size = { 190, 80 }, hit = true, require("welfare").tab("book", "捕鱼秘籍", "hongdian_spr", true) }
