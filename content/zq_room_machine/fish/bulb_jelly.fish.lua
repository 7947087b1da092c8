local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local line = draw.line

return deep.fish {
  id = 1213, name = "灯泡水母", score = 9, about = "它一有主意，就会亮。",
  rooms = { 17 }, length = 124, height = 140, beat = 1.4, wave = 0, hit = { 94, -40, 54 },
  picture = builds.jelly { bell = "#ffe050", arms = "#b0c8dc", light = "#fffbe0", over = line("M22 -8H56l8 -8l6 10l6 -8l4 14l-4 14l-6 -8l-6 10l-8 -8H22", "#f07010", 2.5) },
}
