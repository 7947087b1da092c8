local builds = require "fish_builds"
local draw = require "fish_art"
local both, line, fork = draw.both, draw.line, draw.fork

return {
  id = 4, name = "蓝雀鲷", score = 3, about = "蓝得发亮，总在珊瑚边打转。",
  rooms = { 5 }, shoals = true,
  length = 66, height = 140, beat = 0.55,
  picture = builds.reefFish(builds.SLIM, { "#1f6bff", "#6fe6ff", "#06206b", rim = 3.5 }, { "#ffd21f", "#fff59a", "#7a5400", rim = 3 }, fork(50, 66, 0.7), both(line("M52 14Q0 24 -52 4", "#08155a", 7))),
}
