local builds = require "fish_builds"
local draw = require "fish_art"
local placed, shape, spot = draw.placed, draw.shape, draw.spot

return {
  id = 568, name = "灵龟", score = 32, about = "背上驮着一幅太极图。",
  rooms = { 26 }, length = 180, height = 210, beat = 1.7, wave = 0, hit = { 92, -70, 56 },
  picture = builds.turtle { skin = { "#b8f5e0", "#5fc8b0", "#14504a" }, shell = { "#1f9a8c", "#0f6a6a", "#083034" }, plates = { "#2fb8a0", "#ffe07a", "#8ff0d0" },
    over = placed(-8, 0, 0, spot(0, 0, 25, 25, "#ffd24a") .. spot(0, 0, 22, 22, "#fff") .. shape("M-22 0a22 22 0 0 0 44 0a11 11 0 0 0 -22 0a11 11 0 0 1 -22 0Z", "#1a2238")
      .. spot(-11, 0, 3.5, 3.5, "#1a2238") .. spot(11, 0, 3.5, 3.5, "#fff")) },
}
