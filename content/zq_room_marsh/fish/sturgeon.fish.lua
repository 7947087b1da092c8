local art = require "art"
local builds = require "fish_builds"
local draw = require "fish_art"
local both, repeated, inked = draw.both, draw.repeated, draw.inked

return {
  id = 353, name = "中华鲟", score = 100, about = "身披五行铁甲，捕获它可以累积奖金。",
  rooms = { 18 }, glitters = true, length = 340, height = 110, beat = 1.4, hit = { 100, -88, 24 },
  picture = builds.bigSwimmer { side = { { 108, 0, true }, { 84, 10 }, { 46, 20 }, { -15, 15 }, { -55, 7 }, { -76, 3, true } }, skin = { "#5a7a9a", "#e8f0f0", "#16283c" }, finTip = "#ffd24a",
    marks = repeated(-66, 54, 12, function(x)
      local function plate(y) return inked(art.starPath(x, y, 4.6, 3, 2), "#ffe07a", "#7a4a08", 0.6) end
      return plate(0) .. both(plate(12 + x / 14))
    end), eye = { 76, 9 } },
}
