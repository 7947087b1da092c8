local builds = require "fish_builds"
local draw = require "fish_art"
local both, line, fork = draw.both, draw.line, draw.fork

return {
  id = 12, name = "霓虹灯鱼", score = 2, about = "一条亮蓝的光带，在水里一闪一闪。",
  rooms = { 4, 9, 27 }, shoals = true, spins = true, length = 62, height = 120, beat = 0.45,
  picture = builds.reefFish(builds.SLIM, { "#16306b", "#ff3a4a", "#0a1030", rim = 3.5 }, { "#ff8a9a", "#ffffff", "#5a1020", rim = 2.5 }, fork(48, 56),
    both(line("M70 12Q10 20 -54 4", "#3af0ff", 11) .. line("M70 12Q10 20 -54 4", "#e0ffff", 3))),
}
