local builds = require "fish_builds"
local draw = require "fish_art"
local placed, spot, repeated = draw.placed, draw.spot, draw.repeated

return {
  id = 341, name = "鹤顶红", score = 8, about = "一身雪白，头戴红帽。",
  rooms = { 10 }, length = 108, height = 180, beat = 1,
  picture = builds.veiled { skin = { "#fffaf4", "#ffe8e0", "#8a5a5a" }, fins = { "#ffffff", "#ffe0ea", "#a87a84" },
    over = repeated(0, 300, 60, function(degrees) return placed(72, 0, degrees, spot(9, 0, 9, 9, "#c8141e") .. spot(9, 0, 7, 7, "#f5382e")) end) .. spot(72, 0, 7, 7, "#ff6a50") },
}
