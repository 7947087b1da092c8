local builds = require "fish_builds"

return {
  id = 47, name = "锤头鲨", score = 40, about = "脑袋像一把大锤，横冲直撞。",
  rooms = { 5 },
  length = 250, height = 120, beat = 1.1, hit = { 98, -88, 27 },
  picture = builds.bigSwimmer {
    side = { { 101, 0 }, { 98, 18 }, { 94, 32 }, { 84, 31 }, { 82, 14 }, { 68, 13 }, { 36, 20 }, { -18, 14 }, { -76, 3, true } }, skin = { "#6d8f86", "#d6e8d8", "#1e3533" },
    marks = builds.gills "#1e3533", eye = { 90, 31, "#ffe14a" },
  },
}
