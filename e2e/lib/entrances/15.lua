return require("choosers").energyRoom(15)
