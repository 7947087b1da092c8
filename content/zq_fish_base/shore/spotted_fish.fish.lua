local builds = require "fish_builds"
local draw = require "fish_art"
local fan = draw.fan

return {
  id = 48, name = "斑点鱼", score = 7, about = "紫袍上落满了金色的雨点。",
  rooms = { 8, 9, 27 }, spins = true, length = 90, height = 170, beat = 0.7,
  picture = builds.reefFish(builds.PLUMP, { "#6a3ae0", "#c09bff", "#24106b", rim = 3 }, { "#ffb81f", "#fff07a", "#6b4000", rim = 2.5 }, fan(52, 74), builds.speckles(30, 5, "#ffe14a")),
}
