local builds = require "fish_builds"
local draw = require "fish_art"
local band, fork = draw.band, draw.fork

return {
  id = 21, name = "彩虹鱼", score = 3, about = "把一道彩虹穿在了身上。",
  rooms = { 4, 8, 26 }, shoals = true, spins = true, length = 66, height = 140, beat = 0.5,
  picture = builds.reefFish(builds.SLIM, { "#fff", "#fff", "#5a2a7a", rim = 3.5 }, { "#ff7ad0", "#fff0a0", "#5a2a7a", rim = 3 }, fork(52, 72, 0.7),
    table.concat(each({ "#b06bff", "#3a9cff", "#3fd96b", "#ffe23a", "#ff9a2b", "#ff4f5a" }, function(colour, i) return band(i * 22 - 78, 23, colour) end))),
}
