return require("choosers").superRoom(11)
