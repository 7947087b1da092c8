local builds = require "fish_builds"
local costumes = require "costumes"
local draw = require "fish_art"
local repeated, blade = draw.repeated, draw.blade

return {
  id = 883, name = "寿星鲸", score = 320, about = "这场派对就是为它开的，已经开了一百年。",
  rooms = { 15 }, announced = "banner", length = 450, height = 140, beat = 1.8, hit = { 100, -80, 32 },
  picture = builds.bigSwimmer { side = builds.WHALE, skin = { "#30b8e8", "#d0f8ff", "#0a3060" }, smooth = true, eye = { 80, 24 }, flipper = blade(54, 24), finTip = "#ff8ad0",
    marks = builds.speckles(26, 2.4, "#fff", 0.7) .. draw.band(-34, 7, "#ff5a9a", "#fff"),
    over = repeated(-30, 30, 10, function(y) return costumes.flower(42 - y * y / 90, y, 7, y % 20 == 0 and "#ffd24a" or "#ff6ab8") end) .. costumes.partyHat(88, 0.62, "#a65cf2") },
}
