return require("choosers").energyRoom(17)
