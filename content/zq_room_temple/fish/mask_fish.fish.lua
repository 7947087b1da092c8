local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local spot, fan, band = draw.spot, draw.fan, draw.band

return deep.fish {
  id = 712, name = "面具鱼", score = 5, about = "没有谁见过它面具下的脸。",
  rooms = { 14 }, shoals = true, length = 90, height = 190, beat = 0.6,
  picture = builds.reefFish(builds.ROUND, { "#e84838", "#ffb080", "#500c08", rim = 3 }, { "#28c8b0", "#d8fff0", "#0c4838", rim = 2.5 }, fan(46, 64),
    spot(66, 0, 44, 60, "#ffd24a") .. band(12, 6, "#28c8b0") .. band(-12, 6, "#fff")),
}
