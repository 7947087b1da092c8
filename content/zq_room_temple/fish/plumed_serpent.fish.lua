local builds = require "fish_builds"
local deep = require "deep_fish"

return deep.fish {
  id = 720, name = "羽蛇神", score = 350, about = "神殿为它而建，它却从不落地。",
  rooms = { 14 }, announced = "banner", length = 520, height = 100, glitters = true, beat = 1.5, wave = 0, hit = { 102, -90, 24 },
  picture = builds.dragon { scales = { "#b0ffe8", "#18b8a0", "#083838" }, flame = { "#f03828", "#ffd24a", "#601008" } },
}
