return require("card_table").waitPanel()
