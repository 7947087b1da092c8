local builds = require "fish_builds"
local draw = require "fish_art"
local glow, scaled = draw.glow, draw.scaled

return {
  id = 375, name = "银河鳐", score = 38, about = "两翼展开，就是一整条银河。",
  rooms = { 27 }, length = 230, height = 220, beat = 1.7, wave = 0.02, hit = { 76, -34, 76 },
  picture = builds.ray { skin = { "#5a2ad0", "#f05ad0", "#f0d8ff" }, patch = "#5fe0ff", dots = "#fff", marks = glow(20, 0, 44, "#5fe0ff") .. scaled(1.5, builds.speckles(70, 1, "#fff")) },
}
