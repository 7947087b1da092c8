local builds = require "fish_builds"
local draw = require "fish_art"
local spot, blade, fork = draw.spot, draw.blade, draw.fork

return {
  id = 46, name = "海豚", score = 35, about = "聪明又爱玩，喜欢追着浪花跑。",
  rooms = { 5 },
  length = 220, height = 110, beat = 1, hit = { 96, -88, 24 },
  picture = builds.bigSwimmer {
    side = { { 104, 0 }, { 100, 4.5 }, { 86, 6.5, true }, { 72, 17 }, { 26, 24 }, { -30, 15 }, { -76, 3.5, true } }, skin = { "#3fa5ee", "#e9fbff", "#0e3f80" }, smooth = true,
    marks = spot(58, 0, 2.4, 3, "#0e3f80"), flipper = blade(36, 19), tail = fork(28, 60, 0.62), eye = { 73, 13 },
  },
}
