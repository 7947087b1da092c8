local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local both, spot = draw.both, draw.spot

return deep.fish {
  id = 615, name = "蘑菇水母", score = 14, about = "会飘的蘑菇，千万别尝。",
  rooms = { 13 }, length = 140, height = 140, beat = 1.4, wave = 0, hit = { 94, -40, 54 },
  picture = builds.jelly { bell = "#ff5a48", arms = "#ffe8c0", light = "#fff4d8", over = spot(74, 0, 8, 10, "#fff") .. both(spot(56, 32, 7, 8, "#fff")) },
}
