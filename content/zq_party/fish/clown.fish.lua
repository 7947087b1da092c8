local builds = require "fish_builds"
local costumes = require "costumes"
local draw = require "fish_art"
local spot, fan = draw.spot, draw.fan

return {
  id = 819, name = "小丑河豚", score = 7, about = "把自己吹成气球，是它唯一的节目。",
  rooms = { 15 }, length = 92, height = 180, beat = 0.6,
  picture = builds.reefFish(builds.ROUND, { "#fff8e8", "#ffe0b0", "#5a1840", rim = 3 }, { "#38c8f0", "#e0ffff", "#0c3c6a", rim = 2.5 }, fan(44, 56),
    builds.speckles(12, 9, "#ff5a7a") .. builds.speckles(5, 9, "#38c8f0"), { over = costumes.partyHat(36, 1.1, "#a65cf2") .. spot(92, 0, 13, 13, "#f0281e") .. spot(90, -4, 4, 4, "#fff", 0.7), eye = 11 }),
}
