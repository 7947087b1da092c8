local builds = require "fish_builds"
local draw = require "fish_art"

return {
  id = 49, name = "黄金鲨", score = 100, about = "浑身金光闪闪，是鲨鱼里的贵族。",
  rooms = { 5 }, announced = "common",
  length = 330, height = 120, beat = 1.3, hit = { 98, -88, 26 }, glitters = true,
  picture = builds.bigSwimmer {
    side = builds.SHARK, skin = { "#ffc21f", "#fff6b8", "#8a4404" }, finTip = "#fff08a", marks = draw.scales(-60, 38, 7, "#b86206", 0.55) .. builds.gills "#8a4404", eye = { 80, 11.5, "#ff4a2e" },
  },
}
