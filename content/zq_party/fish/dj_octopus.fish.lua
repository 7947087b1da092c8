local costumes = require "costumes"
local creatures = require "fish_creatures"
local draw = require "fish_art"
local both = draw.both

return {
  id = 847, name = "打碟章鱼", score = 35, about = "八只手同时打四张碟。",
  rooms = { 15 }, length = 190, height = 190, wave = 0, beat = 1,
  picture = creatures.octopus { skin = { "#ff5ab0", "#ffc0e8", "#580c3c" }, suckers = "#fff3b0",
    over = both(costumes.record(-34, 52, 30)) .. costumes.headphones(52, 42, "#20d8e8") },
}
