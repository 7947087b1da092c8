local builds = require "fish_builds"
local draw = require "fish_art"
local both, placed, spot, eye, fan, fork, repeated = draw.both, draw.placed, draw.spot, draw.eye, draw.fan, draw.fork, draw.repeated

return {
  id = 314, name = "小蓝鲸", score = 300, about = "海湾里最大的宝宝，最爱喷水玩。",
  rooms = { 4 }, announced = "banner", length = 380, height = 150, beat = 1.8, wave = 0.06, hit = { 100, -88, 38 },
  picture = builds.bigSwimmer { side = { { 102, 0 }, { 92, 28 }, { 48, 41 }, { -8, 30 }, { -52, 11 }, { -76, 4, true } }, skin = { "#3c86f0", "#c8ecff", "#0c2a78" }, smooth = true,
    marks = builds.speckles(30, 2.6, "#d9f5ff", 0.6), flipper = fan(52, 26), tail = fork(32, 76, 0.66), eye = { 76, 26 },
    over = both(eye(76, 26, 5) .. spot(63, 33, 6, 3, "#ff9ab0", 0.8)) .. repeated(0, 300, 60, function(degrees) return placed(52, 0, degrees, spot(9, 0, 8, 4.5, "#e9fcff", 0.9)) end) },
}
