return require("shop_kit").chimes({ "C5", "G5", "C6", "E6", "G6", "E6", "C7" }, 0.11)
