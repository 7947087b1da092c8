local builds = require "fish_builds"
local draw = require "fish_art"
local placed, glow, blade, fork = draw.placed, draw.glow, draw.blade, draw.fork

return {
  id = 378, name = "星云鲸", score = 500, about = "吞下整片星云，慢慢游过亿万年。",
  rooms = { 27 }, announced = "banner", glitters = true, length = 480, height = 150, beat = 2.2, wave = 0.06, hit = { 100, -90, 34 },
  picture = builds.bigSwimmer { side = builds.WHALE, skin = { "#3a1c9c", "#9a5af5", "#e8d8ff" }, finTip = "#ff7ae0", smooth = true, flipper = blade(62, 24), tail = fork(32, 84, 0.62),
    marks = glow(52, 8, 40, "#ff4fc0") .. glow(0, -8, 34, "#3ad6ff") .. glow(-42, 2, 18, "#ff4fc0") .. placed(20, 0, 0, builds.speckles(120, 0.9, "#fff")), eye = { 80, 22, "#8ff0ff" } },
}
