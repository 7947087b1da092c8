local builds = require "fish_builds"
local draw = require "fish_art"
local fork = draw.fork

return {
  id = 345, name = "白条", score = 2, about = "浪里白条，一闪就不见。",
  rooms = { 18 }, shoals = true, length = 66, height = 110, beat = 0.4, hit = { 96, -88, 34 },
  picture = builds.reefFish(builds.NEEDLE, { "#c8dce0", "#ffffff", "#2a4450", rim = 3.5 }, { "#e0f0f0", "#ffffff", "#2a4450", rim = 2.5 }, fork(48, 56)),
}
