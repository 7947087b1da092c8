local builds = require "fish_builds"
local creatures = require "fish_creatures"
local deep = require "deep_fish"

return deep.fish {
  id = 1013, name = "硫磺虾", score = 8, about = "天生就是熟的。",
  rooms = { 19 }, length = 124, height = 160, beat = 0.5, wave = 0.03,
  picture = creatures.shrimp { skin = { "#e0e838", "#fcffb0", "#484808" }, marks = builds.speckles(30, 4, "#f07818") },
}
