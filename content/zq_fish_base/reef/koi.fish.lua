local builds = require "fish_builds"
local draw = require "fish_art"
local spot, fork = draw.spot, draw.fork

return {
  id = 14, name = "锦鲤", score = 18, about = "红白相间，见到它就会交好运。",
  rooms = { 5 },
  length = 140, height = 160, beat = 0.9, spins = true,
  picture = builds.reefFish(builds.SLIM, { "#fffaf0", "#ffffff", "#6b2a1a", rim = 2 }, { "#ffd9c2", "#ffffff", "#a8502f", rim = 1.6 }, fork(54, 92, 0.6),
    spot(66, 0, 17, 14, "#f0321e") .. spot(22, 14, 24, 20, "#f0321e") .. spot(-24, -10, 22, 17, "#ff6a14") .. spot(4, -20, 9, 7, "#20202c")
    .. spot(-42, 9, 7, 6, "#20202c") .. draw.scales(-50, 44, 11, "#a8502f", 0.25)),
}
