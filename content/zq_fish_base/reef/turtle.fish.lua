local builds = require "fish_builds"

return {
  id = 41, name = "海龟", score = 20, about = "背着厚厚的壳，见过大世面。",
  rooms = { 5 }, often = 2,
  length = 156, height = 210, beat = 1.6, wave = 0, hit = { 92, -70, 56 },
  picture = builds.turtle { skin = { "#9bd46a", "#5fa84a", "#1f4a1c" }, shell = { "#6f8a2e", "#55701f", "#2b2a0c" }, plates = { "#8a5a1e", "#f0d078", "#b98232" } },
}
