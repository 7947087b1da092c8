local builds = require "fish_builds"
local draw = require "fish_art"
local both, line = draw.both, draw.line

return {
  id = 508, name = "祥云鱼", score = 5, about = "尾巴是一缕扯下来的云。",
  rooms = { 26 }, shoals = true, length = 86, height = 180, beat = 0.8,
  picture = builds.veiled { skin = { "#3ab8f0", "#e0f8ff", "#10407a", rim = 3 }, fins = { "#8fdcff", "#ffffff", "#3a78c0", rim = 2 }, marks = both(line("M20 10q14 16 26 4q2 -12 -10 -8", "#fff", 3.5)) },
}
