local builds = require "fish_builds"
local draw = require "fish_art"
local line, glow = draw.line, draw.glow

local STARS = { { 70, 0 }, { 46, -12 }, { 30, 10 }, { 4, -6 }, { -18, 7 }, { -42, -3 }, { -64, 0 } }

return {
  id = 377, name = "北斗鲨", score = 130, about = "背上亮着七颗星，捕获它可以累积奖金。",
  rooms = { 27 }, glitters = true, length = 330, height = 120, beat = 1.3, hit = { 98, -88, 26 },
  picture = builds.bigSwimmer { side = builds.SHARK, skin = { "#1f3ab8", "#5fc8ff", "#c8f0ff" }, finTip = "#8ff0ff", marks = builds.gills "#c8f0ff", eye = { 80, 11.5, "#ffe14a" },
    over = line("M" .. table.concat(each(STARS, function(star) return table.concat(star, " ") end), "L"), "#ffe98f", 0.9)
      .. table.concat(each(STARS, function(star) return glow(star[1], star[2], 8, "#ffe14a") end)) },
}
