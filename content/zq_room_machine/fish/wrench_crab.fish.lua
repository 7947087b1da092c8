local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local parts = require "machine_parts"
local line, repeated = draw.line, draw.repeated

return deep.fish {
  id = 1215, name = "扳手蟹", score = 18, about = "见到螺母就想拧两下。",
  rooms = { 17 }, length = 156, height = 200, beat = 0.6, wave = 0, hit = { 90, -56, 70 },
  picture = creatures.crab { skin = { "#ffb020", "#c8d8e8", "#141c2c" }, claws = 1.15, marks = repeated(-60, 40, 22, function(x) return line(("M%d -56l30 112"):format(x), "#141c2c", 7, 0.8) end),
    over = parts.cog(-4, 20, "#e0e8f0") },
}
