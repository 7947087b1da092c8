local builds = require "fish_builds"
local draw = require "fish_art"
local both, shape, repeated = draw.both, draw.shape, draw.repeated

return {
  id = 20, name = "虎鲨", score = 70, about = "一身虎纹，捕获它可以累积奖金。",
  rooms = { 8, 9 }, spins = true, length = 310, height = 120, beat = 1.3, hit = { 98, -88, 26 },
  picture = builds.bigSwimmer { side = builds.SHARK, skin = { "#e88a2a", "#fff0d0", "#4a2008" }, finTip = "#3a2010",
    marks = both(repeated(-62, 34, 12, function(x) return shape(("M%d 0l-8 20l12 -20Z"):format(x), "#3a2010") end)) .. builds.gills "#4a2008", eye = { 80, 11.5, "#ffe14a" } },
}
