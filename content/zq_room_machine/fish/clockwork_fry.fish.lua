local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local parts = require "machine_parts"
local fork = draw.fork

return deep.fish {
  id = 1211, name = "发条鱼", score = 3, about = "上一次发条，游一整天。",
  rooms = { 17 }, shoals = true, length = 80, height = 160, beat = 0.5,
  picture = builds.reefFish(builds.SLIM, { "#f0b038", "#fff0b0", "#402408", rim = 3 }, { "#d87828", "#ffd890", "#402408", rim = 2.5 }, fork(44, 60),
    parts.seams(36), { over = parts.cog(-4, 22, "#e0e8f0") }),
}
