local creatures = require "fish_creatures"
local draw = require "fish_art"
local fin, spot = draw.fin, draw.spot

local WING = fin({ { 0, -3, true }, { 50, -13 }, { 96, -6 }, { 96, 8 }, { 50, 12 }, { 0, 3, true } }, { "#ffffffcc", "#a8f0ffaa", "#2a7a9a", rim = 1.4 }, true) .. spot(84, -3, 7, 3, "#e8301c")

return {
  id = 363, name = "红蜻蜓", score = 12, about = "点一下水，就飞走了。",
  rooms = { 25, 10 }, length = 120, height = 210, beat = 0.25, wave = 0, hit = { 72, -90, 60 },
  picture = creatures.insect { skin = { "#f0381e", "#ff8a4a", "#5a0c04" }, length = 110, front = WING, hind = WING },
}
