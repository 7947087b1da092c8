local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local spot, repeated, placed = draw.spot, draw.repeated, draw.placed

return deep.standby {
  id = 654, name = "苔藓龟", score = 26, about = "走得太慢，背上开出了花。",
  rooms = { 13 }, length = 196, height = 190, beat = 1.6, wave = 0, hit = { 92, -70, 56 },
  picture = builds.turtle { skin = { "#c8b070", "#f0e0a0", "#403010" }, shell = { "#58a838", "#a0d858", "#1c4010" }, plates = { "#68b840", "#285818", "#b8e868" },
    over = repeated(1, 5, 1, function(i) return placed(i * 19 - 66, i % 3 * 24 - 24, 0, repeated(72, 360, 72, function(turn) return placed(0, 0, turn, spot(6, 0, 5, 4, "#ffb8e0")) end) .. spot(0, 0, 3, 3, "#ffe040")) end) },
}
