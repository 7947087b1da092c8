local builds = require "fish_builds"
local draw = require "fish_art"

return {
  id = 26, name = "银鲨", score = 45, about = "一道银光掠过，鱼群四散。",
  rooms = { 8, 9 }, spins = true, length = 270, height = 120, beat = 1.1, hit = { 98, -88, 26 },
  picture = builds.bigSwimmer { side = builds.SHARK, skin = { "#c4d2e4", "#ffffff", "#34466b" }, finTip = "#5fb0ff",
    marks = draw.scales(-60, 38, 7, "#6a84b0", 0.5) .. builds.gills "#34466b", eye = { 80, 11.5, "#5fe0ff" } },
}
