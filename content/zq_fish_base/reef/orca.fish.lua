local builds = require "fish_builds"
local draw = require "fish_art"
local both, placed, spot, fan, fork = draw.both, draw.placed, draw.spot, draw.fan, draw.fork

return {
  id = 50, name = "虎鲸", score = 300, about = "黑白分明的巨兽，出场时整片海都会让路。",
  rooms = { 5 }, announced = "banner",
  length = 410, height = 130, beat = 1.8, wave = 0.07, hit = { 98, -90, 32 },
  picture = builds.bigSwimmer {
    side = { { 102, 0 }, { 90, 16 }, { 46, 29 }, { -10, 24 }, { -52, 10 }, { -76, 4, true } }, skin = { "#1a2238", "#2c3a5c", "#05080f" }, smooth = true,
    marks = both(placed(62, 17, -14, spot(0, 0, 12, 5, "#fff")) .. placed(-26, 19, 16, spot(0, 0, 22, 6, "#fff")) .. spot(97, 14, 12, 5, "#fff") .. spot(-8, 6, 13, 5, "#9fb0cc", 0.8)),
    flipper = fan(42, 25), tail = fork(30, 70, 0.66), eye = { 81, 16 },
  },
}
