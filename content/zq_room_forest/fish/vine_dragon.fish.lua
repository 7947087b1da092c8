local builds = require "fish_builds"
local deep = require "deep_fish"

return deep.sparkling({ "#b0ff70", "#ffa0d8" }, {
  id = 630, name = "藤蔓古龙", score = 320, about = "睡了一千年，醒来时已和森林长在一起。",
  rooms = { 13 }, announced = "banner", length = 500, height = 100, glitters = true, beat = 1.5, wave = 0, hit = { 102, -90, 24 },
  picture = builds.dragon { scales = { "#d8f878", "#48b040", "#123c14" }, flame = { "#ff80c0", "#ffe8f4", "#701848" } },
})
