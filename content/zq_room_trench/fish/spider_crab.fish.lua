local builds = require "fish_builds"
local creatures = require "fish_creatures"

return {
  id = 326, name = "蜘蛛蟹", score = 28, about = "长腿一迈，就跨过半条海沟。",
  rooms = { 6 }, length = 200, height = 220, beat = 1, wave = 0, hit = { 84, -60, 74 },
  picture = creatures.crab { skin = { "#f07a3a", "#ffd0a0", "#5a1c08" }, shell = 0.68, reach = 58, claws = 0.7, marks = builds.speckles(40, 5, "#fff0d8") },
}
