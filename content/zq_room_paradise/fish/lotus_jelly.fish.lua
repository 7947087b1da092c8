local builds = require "fish_builds"
local draw = require "fish_art"
local placed, inked = draw.placed, draw.inked

return {
  id = 545, name = "莲花水母", score = 12, about = "一朵会游泳的莲花。",
  rooms = { 26 }, length = 126, height = 140, beat = 1.4, wave = 0, hit = { 94, -50, 50 },
  picture = builds.jelly { bell = "#ff5a9c", arms = "#2fc890", light = "#fff0f8",
    over = table.concat(each({ -56, 56, -28, 28, 0 }, function(degrees) return placed(24, 0, degrees, inked("M0 0Q34 -26 72 0Q34 26 0 0Z", "#ffd8ea", "#e8408c", 1.6)) end)) },
}
