local builds = require "fish_builds"
local costumes = require "costumes"
local draw = require "fish_art"

return {
  id = 856, name = "迪斯科龟王", score = 200, about = "它的壳就是全场的灯球。",
  rooms = { 15 }, glitters = true, length = 290, height = 200, wave = 0, beat = 1.6,
  picture = builds.turtle { skin = { "#b06bff", "#e8d0ff", "#2c1060" }, shell = { "#40308c", "#28206a", "#140c40" },
    marks = costumes.mirrors(-72, 56, 11), over = draw.glow(-16, -18, 26, "#8ff0ff") .. costumes.bowTie(58, 0.55, "#ffd24a") },
}
