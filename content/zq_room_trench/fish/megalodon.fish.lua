local builds = require "fish_builds"
local draw = require "fish_art"
local line = draw.line

return {
  id = 19, name = "巨齿鲨", score = 90, about = "满身伤疤的远古霸主，捕获它可以累积奖金。",
  rooms = { 6 }, spins = true, length = 350, height = 130, beat = 1.5, hit = { 98, -88, 30 },
  picture = builds.bigSwimmer { side = { { 102, 0 }, { 90, 17 }, { 44, 28 }, { -15, 20 }, { -55, 8 }, { -76, 3, true } }, skin = { "#4a5a78", "#a8c0d8", "#0c1428" }, finTip = "#5ff5ff",
    marks = builds.gills "#5ff5ff" .. line("M10 -18l16 12M2 -16l16 12M-30 4l14 9M66 -6l12 10", "#e8d0d0", 1.2, 0.9), eye = { 82, 14, "#ff3a2e" } },
}
