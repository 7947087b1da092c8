local builds = require "fish_builds"
local draw = require "fish_art"
local both, line, spot, fan, repeated = draw.both, draw.line, draw.spot, draw.fan, draw.repeated

return {
  id = 351, name = "黑鱼", score = 42, about = "埋伏在芦苇荡里的好汉。",
  rooms = { 18 }, length = 250, height = 100, beat = 1, hit = { 100, -90, 22 },
  picture = builds.bigSwimmer { side = { { 104, 0 }, { 88, 11 }, { 44, 18 }, { -20, 16 }, { -60, 9 }, { -78, 4, true } }, skin = { "#2c3a24", "#b8c068", "#0c1408" }, finTip = "#d8602a",
    marks = both(repeated(-64, 52, 14, function(x) return spot(x, 10, 5, 4.5, "#0c1408") end)), tail = fan(30, 36), flipper = fan(32, 18), eye = { 84, 8, "#ff9a2b" },
    over = line("M64 -15Q70 0 64 15", "#e8241a", 6) .. line("M64 15l-16 12M64 15l-4 17", "#e8241a", 3.5) },
}
