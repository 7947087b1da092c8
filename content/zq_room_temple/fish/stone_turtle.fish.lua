local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local line = draw.line

return deep.fish {
  id = 716, name = "石碑龟", score = 24, about = "背上刻的字，再没有人读得懂。",
  rooms = { 14 }, length = 196, height = 190, beat = 1.6, wave = 0, hit = { 92, -70, 56 },
  picture = builds.turtle { skin = { "#68b098", "#b8e8c8", "#183830" }, shell = { "#d8d0c0", "#f8f0e0", "#484038" },
    marks = line("M30 -26H-46V26H30V-12H-30V12H12V0H-12", "#20b8a0", 5) },
}
