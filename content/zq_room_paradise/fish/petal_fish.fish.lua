local builds = require "fish_builds"
local draw = require "fish_art"
local placed, spot, fork, repeated = draw.placed, draw.spot, draw.fork, draw.repeated

return {
  id = 501, name = "桃花鱼", score = 2, about = "桃花落进瑶池，就变成了鱼。",
  rooms = { 26 }, shoals = true, length = 62, height = 150, beat = 0.5,
  picture = builds.reefFish(builds.SLIM, { "#ff6aa0", "#ffe0ee", "#7a1044", rim = 3.5 }, { "#ffb0d0", "#ffffff", "#a82a64", rim = 3 }, fork(52, 80, 0.8),
    repeated(0, 288, 72, function(degrees) return placed(6, 0, degrees, spot(12, 0, 10, 8, "#fff")) end) .. spot(6, 0, 6, 6, "#ffd24a")),
}
