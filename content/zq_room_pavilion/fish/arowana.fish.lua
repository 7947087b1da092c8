local builds = require "fish_builds"
local draw = require "fish_art"
local both, line, fan, blade = draw.both, draw.line, draw.fan, draw.blade

return {
  id = 69, name = "金龙鱼", score = 80, about = "鳞片大如铜钱，捕获它可以累积奖金。",
  rooms = { 10, 29 }, spins = true, glitters = true, length = 290, height = 110, beat = 1.3, hit = { 98, -92, 24 },
  picture = builds.bigSwimmer { side = { { 98, 0 }, { 86, 13 }, { 40, 19 }, { -20, 17 }, { -60, 10 }, { -78, 5, true } }, skin = { "#ffb41f", "#fff0a0", "#7a2404" }, finTip = "#f0381e",
    marks = draw.scales(-70, 58, 11, "#b83006", 0.9), tail = fan(34, 44), flipper = blade(50, 14), eye = { 82, 10, "#ff4a2e" }, over = both(line("M96 3Q106 4 108 12", "#ffd24a", 1.4)) },
}
