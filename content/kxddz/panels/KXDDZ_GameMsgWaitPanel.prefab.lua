return require("card_table").waitPanel(84)
