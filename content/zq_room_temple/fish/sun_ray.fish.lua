local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local shape, spot, repeated, placed = draw.shape, draw.spot, draw.repeated, draw.placed

return deep.fish {
  id = 717, name = "太阳鳐", score = 32, about = "把落日披在了背上。",
  rooms = { 14 }, length = 220, height = 220, beat = 1.6, wave = 0, hit = { 80, -36, 76 },
  picture = builds.ray { skin = { "#f07820", "#ffd060", "#602008" }, patch = "#fff0b0", dots = "#20c8b0",
    marks = placed(18, 0, 0, repeated(30, 360, 30, function(turn) return placed(0, 0, turn, shape("M16 -5L34 0L16 5Z", "#fff0b0")) end)) .. spot(18, 0, 15, 15, "#d03020") },
}
