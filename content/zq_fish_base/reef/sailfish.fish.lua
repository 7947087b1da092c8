local builds = require "fish_builds"
local draw = require "fish_art"
local fin, placed, line, blade, fork, repeated = draw.fin, draw.placed, draw.line, draw.blade, draw.fork, draw.repeated

return {
  id = 43, name = "旗鱼", score = 25, about = "长嘴如剑，是海里的短跑冠军。",
  rooms = { 5 },
  length = 230, height = 100, beat = 0.7, hit = { 80, -90, 20 },
  picture = builds.bigSwimmer {
    side = { { 108, 0, true }, { 66, 2.5 }, { 46, 11 }, { 14, 15 }, { -40, 8 }, { -76, 2.5, true } }, skin = { "#1746b8", "#a8ecff", "#081c58" }, finTip = "#46c8ff",
    marks = repeated(-52, 28, 8, function(x) return line(("M%d -14v28"):format(x), "#6fe6ff", 1.2, 0.7) end), flipper = blade(32, 8), tail = fork(28, 62, 0.3), eye = { 48, 7 },
    over = placed(34, 0, 196, fin({ { 0, 0, true }, { 10, 17 }, { 40, 16 }, { 76, -20, true } }, { "#5a3ae0", "#46c8ff", "#081c58", rim = 1 }, true)),
  },
}
