local builds = require "fish_builds"
local draw = require "fish_art"
local band, fork, repeated = draw.band, draw.fork, draw.repeated

return {
  id = 25, name = "青纹鱼", score = 3, about = "一身翠绿，躲在海草里谁也找不着。",
  rooms = { 5 }, shoals = true,
  length = 62, height = 140, beat = 0.55, spins = true,
  picture = builds.reefFish(builds.SLIM, { "#2fd96b", "#d6ffb0", "#06501f", rim = 3.5 }, { "#12b5a0", "#b5ffe8", "#06501f", rim = 3 }, fork(54, 60, 0.35),
    repeated(-34, 38, 24, function(x) return band(x, 7, "#0b7a3a") end)),
}
