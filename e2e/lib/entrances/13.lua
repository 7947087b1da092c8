return require("choosers").superRoom(13)
