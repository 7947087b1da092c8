local builds = require "fish_builds"
local draw = require "fish_art"
local band, fan = draw.band, draw.fan

return {
  id = 347, name = "鳜鱼", score = 6, about = "桃花流水鳜鱼肥。",
  rooms = { 18 }, length = 96, height = 170, beat = 0.7,
  picture = builds.reefFish(builds.PLUMP, { "#c8b83a", "#fff3b8", "#3a3008", rim = 3 }, { "#e8902a", "#ffe8a0", "#3a3008", rim = 2.5 }, fan(48, 62),
    band(22, 12, "#4a3c14") .. band(-20, 9, "#4a3c14") .. builds.speckles(22, 5, "#4a3c14")),
}
