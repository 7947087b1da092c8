local creatures = require "fish_creatures"
local draw = require "fish_art"
local placed, fin, fork = draw.placed, draw.fin, draw.fork

return {
  id = 403, name = "云燕", score = 4, about = "飞得比战机还灵巧。",
  rooms = { 11 }, shoals = true, length = 84, height = 210, wave = 0, beat = 0.5,
  picture = creatures.bird { skin = { "#24306a", "#5a78d8", "#0a1030" }, wings = "#30449c", tips = "#f0f4ff", beak = "#ffb22b", head = { "#e8483a", "#ff9a7a", "#4a0c08" },
    tail = function() return placed(-36, 0, 180, fin(fork(68, 52, 0.35), { "#24306a", "#5a78d8", "#0a1030" })) end },
}
