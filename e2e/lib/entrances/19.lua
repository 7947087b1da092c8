return require("choosers").superRoom(19)
