local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local both, line, repeated, fan = draw.both, draw.line, draw.repeated, draw.fan

return deep.fish {
  id = 610, name = "叶子鱼", score = 2, about = "被风吹落的嫩叶，学会了游泳。",
  rooms = { 13 }, shoals = true, length = 72, height = 150, beat = 0.5,
  picture = builds.reefFish(builds.SLIM, { "#b8f04a", "#f0ffb0", "#24500c", rim = 3 }, { "#78d038", "#e8ff90", "#24500c", rim = 2.5 }, fan(46, 40),
    both(repeated(-40, 40, 20, function(x) return line(("M%d 0l-18 26"):format(x), "#3f8f1c", 3) end))),
}
