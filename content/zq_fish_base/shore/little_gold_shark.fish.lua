local builds = require "fish_builds"
local draw = require "fish_art"
local both, spot, eye = draw.both, draw.spot, draw.eye

return {
  id = 72, name = "小金鲨", score = 50, about = "还没长大的黄金鲨，捕获它可以累积奖金。",
  rooms = { 4, 8, 29 }, spins = true, glitters = true, length = 210, height = 130, beat = 0.9, hit = { 98, -88, 32 },
  picture = builds.bigSwimmer { side = { { 100, 0 }, { 88, 19 }, { 44, 30 }, { -15, 21 }, { -55, 8 }, { -76, 3, true } }, skin = { "#ffc82e", "#fff6b8", "#8a4404" },
    finTip = "#ff8a2a", marks = builds.gills "#8a4404", eye = { 76, 15 }, over = both(eye(76, 15, 6) .. spot(62, 23, 6, 3.5, "#ff7a5a", 0.7)) },
}
