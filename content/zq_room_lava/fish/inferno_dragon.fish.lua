local builds = require "fish_builds"
local deep = require "deep_fish"

return deep.sparkling({ "#ff7a1a", "#80d0ff" }, {
  id = 1030, name = "炼狱炎龙", score = 380, about = "这片火海，是它打的一个哈欠。",
  rooms = { 19 }, announced = "banner", length = 520, height = 100, glitters = true, beat = 1.5, wave = 0, hit = { 102, -90, 24 },
  picture = builds.dragon { scales = { "#ffc060", "#e83018", "#400808" }, flame = { "#60c0ff", "#f0ffff", "#102868" } },
})
