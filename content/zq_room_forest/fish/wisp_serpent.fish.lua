local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local both, eye = draw.both, draw.eye

return deep.sparkling({ "#80ffff", "#c090ff" }, {
  id = 683, name = "流光蛇", score = 180, about = "游过的地方，会亮上好一会儿。",
  rooms = { 13 }, length = 380, height = 90, beat = 1.5, wave = 0, hit = { 102, -90, 24 },
  picture = builds.eel { skin = { "#e0fff8", "#40d8e0", "#084058" }, girth = 11, fringe = "#b080ff", dots = "#ffff90",
    head = function() return draw.body({ { 104, 0 }, { 96, 10 }, { 76, 15 }, { 64, 0 } }, { "#e0fff8", "#40d8e0", "#084058", rim = 1.2 }) .. both(eye(90, 8, 3.4, "#ffe040")) end },
})
