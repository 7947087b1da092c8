local builds = require "fish_builds"
local costumes = require "costumes"
local draw = require "fish_art"
local repeated, fork = draw.repeated, draw.fork

return {
  id = 821, name = "水手鱼", score = 2, about = "一靠岸就直奔舞池。",
  rooms = { 15 }, shoals = true, length = 62, height = 150, beat = 0.5,
  picture = builds.reefFish(builds.SLIM, { "#ffffff", "#d8ecff", "#102a6a", rim = 3.5 }, { "#38a0ff", "#c0f0ff", "#102a6a", rim = 3 }, fork(48, 62),
    repeated(-40, 10, 24, function(x) return draw.band(x, 11, "#2060d8") end), { over = costumes.bowTie(34, 1.1, "#f0382a") }),
}
