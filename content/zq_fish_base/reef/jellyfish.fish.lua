local builds = require "fish_builds"

return {
  id = 39, name = "水母", score = 12, about = "撑着透明的小伞随波漂荡。",
  rooms = { 5 },
  length = 126, height = 140, beat = 1.3, wave = 0, hit = { 94, -50, 50 },
  picture = builds.jelly { bell = "#f07ae0", arms = "#e85cd0", light = "#ffe0fa" },
}
