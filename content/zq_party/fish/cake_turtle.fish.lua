local builds = require "fish_builds"
local draw = require "fish_art"
local placed, repeated, spot = draw.placed, draw.repeated, draw.spot

return {
  id = 845, name = "蛋糕龟", score = 25, about = "背着蛋糕赶了一整年的路，正好赶上生日。",
  rooms = { 15 }, length = 170, height = 200, wave = 0, beat = 1.4,
  picture = builds.turtle { skin = { "#7ad85a", "#d0f8a0", "#14481c" }, shell = { "#ffb0d0", "#f078a8", "#6a1440" }, marks = "",
    over = placed(-6, 0, 0, repeated(1, 14, 1, function(i) return placed(0, 0, i * 360 / 14, spot(36, 0, 9, 9, "#fff8e8")) end) .. spot(0, 0, 33, 33, "#8a4a24")
      .. repeated(1, 6, 1, function(i) return placed(0, 0, i * 60, spot(22, 0, 7, 5.5, "#f0283a") .. spot(21, -2, 2, 1.5, "#fff", 0.7)) end) .. draw.glow(0, 0, 18, "#ffd24a")) },
}
