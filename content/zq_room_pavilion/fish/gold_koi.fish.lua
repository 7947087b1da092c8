local builds = require "fish_builds"
local draw = require "fish_art"
local both, line, fork = draw.both, draw.line, draw.fork

return {
  id = 337, name = "黄金锦鲤", score = 24, about = "池子里最贵气的一位。",
  rooms = { 10, 29 }, length = 170, height = 160, beat = 1.1, hit = { 94, -88, 34 },
  picture = builds.reefFish(builds.SLIM, { "#ffc82e", "#fff3b0", "#8a4a04", rim = 1.8 }, { "#ffd96a", "#fffbe0", "#b8741c", rim = 1.4 }, fork(54, 96, 0.6),
    draw.scales(-50, 44, 10, "#b86206", 0.6), { eye = 6, under = both(line("M88 8Q106 16 96 32", "#ffe98f", 2)) }),
}
