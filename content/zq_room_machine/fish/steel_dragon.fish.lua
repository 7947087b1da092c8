local builds = require "fish_builds"
local deep = require "deep_fish"

return deep.fish {
  id = 1220, name = "钢铁蛟龙", score = 360, about = "三千个零件，没有一个是多余的。",
  rooms = { 17 }, announced = "banner", length = 520, height = 100, glitters = true, beat = 1.5, wave = 0, hit = { 102, -90, 24 },
  picture = builds.dragon { scales = { "#f0f8ff", "#88a8c8", "#141c2c" }, flame = { "#ff8020", "#ffe860", "#502008" } },
}
