local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local repeated, inked = draw.repeated, draw.inked

return deep.fish {
  id = 719, name = "黄金凯门鳄", score = 100, about = "吞下的祭品太多，连鳞片都成了金的。",
  rooms = { 14 }, length = 340, height = 110, glitters = true, beat = 1.3, wave = 0.06, hit = { 102, -84, 28 },
  picture = creatures.lizard { skin = { "#ffc830", "#fff0a0", "#6b3505" }, head = { { 104, 0 }, { 96, 12 }, { 72, 19 }, { 48, 13 }, { 44, 0 } }, eye = { 80, 12, 4.5, "#ff4a2e" },
    marks = repeated(-90, 36, 14, function(x) return inked(("M%d 0l6 -6l6 6l-6 6Z"):format(x), "#20c8b0", "#6b3505", 1) end) },
}
