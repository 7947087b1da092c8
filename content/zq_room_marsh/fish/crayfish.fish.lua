local builds = require "fish_builds"
local creatures = require "fish_creatures"

return {
  id = 348, name = "小龙虾", score = 12, about = "举着两把板斧，活像黑旋风。",
  rooms = { 18 }, length = 128, height = 150, beat = 0.6, wave = 0, hit = { 96, -92, 44 },
  picture = creatures.shrimp { skin = { "#d8281e", "#ff7a4a", "#4a0804" }, claws = 0.95, marks = builds.speckles(40, 2.5, "#ffd0a8") },
}
