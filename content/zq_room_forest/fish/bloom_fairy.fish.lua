return require "flower_fairy" { id = 622, name = "花精灵", about = "每朵花里都藏着她的一间房。", score = 90, rooms = { 13 }, wing = { "#8a6aff", "#a0ffe0" }, robe = "#d8f8c0", hair = "#3ab87a" }
