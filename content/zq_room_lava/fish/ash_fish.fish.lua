local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local line, fan = draw.line, draw.fan

return deep.fish {
  id = 1012, name = "灰烬鱼", score = 5, about = "看着凉了，心里还红着。",
  rooms = { 19 }, shoals = true, length = 92, height = 170, beat = 0.6,
  picture = builds.reefFish(builds.PLUMP, { "#d0c8d0", "#f8f0f0", "#382830", rim = 3 }, { "#ff6030", "#ffd060", "#501008", rim = 2.5 }, fan(48, 62),
    line("M60 -8L34 6L14 -12L-10 8L-36 -6M34 6L28 30M14 -12L8 -34M-10 8L-18 28", "#ff5020", 5)),
}
