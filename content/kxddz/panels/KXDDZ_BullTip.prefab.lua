return require("card_table").bulletinTip { at = { 0, 236 }, depth = 55 }
