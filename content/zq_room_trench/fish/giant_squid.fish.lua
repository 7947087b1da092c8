local builds = require "fish_builds"
local creatures = require "fish_creatures"
local draw = require "fish_art"
local placed, scaled = draw.placed, draw.scaled

return {
  id = 329, name = "大王乌贼", score = 400, about = "海沟里的沉船，有一半是它的杰作。",
  rooms = { 6 }, announced = "banner", length = 480, height = 110, beat = 2, wave = 0, frames = 12, hit = { 102, -70, 28 },
  picture = creatures.squid { skin = { "#e8483a", "#ff9a78", "#4a0c10" }, suckers = "#ffe8d0", iris = "#ffe14a", marks = placed(50, 0, 0, scaled(0.55, builds.speckles(60, 3, "#ffe8d0", 0.7))) },
}
