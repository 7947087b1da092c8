local builds = require "fish_builds"
local draw = require "fish_art"
local glow, repeated = draw.glow, draw.repeated

return {
  id = 374, name = "飞碟水母", score = 24, about = "它坚持说自己只是一只水母。",
  rooms = { 27 }, length = 156, height = 160, beat = 1.2, wave = 0, hit = { 94, -50, 58 },
  picture = builds.jelly { bell = "#5ff58a", arms = "#2ad0c8", light = "#e8ffe0",
    over = draw.limb("M24 -64Q8 0 24 64", "#c4d2e4", "#24305a", 15) .. repeated(-54, 54, 18, function(y) return glow(16 + y * y / 520, y, 9, y % 36 == 0 and "#ff4f7a" or "#ffe14a") end) },
}
