local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local glow = draw.glow

return deep.sparkling({ "#ffb040", "#ff5a1a" }, {
  id = 1004, name = "烈焰鳐", score = 90, about = "翅膀一扇，就是一阵火雨。",
  rooms = { 19 }, length = 260, height = 220, glitters = true, beat = 1.6, wave = 0, hit = { 80, -36, 76 },
  picture = builds.ray { skin = { "#ffb020", "#fff090", "#702008" }, patch = "#f03818", dots = "#fff", marks = glow(20, 0, 30, "#ff4a1a") },
})
