local builds = require "fish_builds"
local draw = require "fish_art"
local fork = draw.fork

return {
  id = 344, name = "鳑鲏", score = 3, about = "芦苇根下的一点胭脂。",
  rooms = { 18, 25 }, shoals = true, length = 64, height = 160, beat = 0.5,
  picture = builds.reefFish(builds.PLUMP, { "#3ab8d8", "#ffb0c0", "#14385a", rim = 3.5 }, { "#ff5a4a", "#ffd0a8", "#6b1410", rim = 3 }, fork(48, 62), "", { iris = "#ff6a4a" }),
}
