local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local line = draw.line

return deep.fish {
  id = 1017, name = "烬鲨", score = 40, about = "在岩浆里，它照样闻得到猎物。",
  rooms = { 19 }, length = 300, height = 120, beat = 1.3, wave = 0.07, hit = { 100, -84, 26 },
  picture = builds.bigSwimmer { side = builds.SHARK, skin = { "#a898a8", "#f0e0e0", "#281420" }, finTip = "#ff7020", eye = { 80, 10, "#ffd21f" }, marks = line("M60 -8L34 6L14 -12L-10 8L-36 -6M34 6L28 30M14 -12L8 -34M-10 8L-18 28", "#ff5a1a", 3) .. builds.gills "#ff5a1a" },
}
