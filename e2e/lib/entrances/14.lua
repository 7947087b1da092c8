return require("choosers").superRoom(14)
