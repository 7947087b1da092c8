local costumes = require "costumes"
local creatures = require "fish_creatures"

return {
  id = 863, name = "墨镜蟹", score = 12, about = "只会横着跳，但跳得很酷。",
  rooms = { 15 }, length = 116, height = 220, wave = 0, beat = 0.6,
  picture = creatures.crab { skin = { "#ff6a3a", "#ffb080", "#5a1404" }, cuffs = "#ffd24a", marks = costumes.sequins(-30, 6, { "#ffd24a", "#fff" }), over = costumes.shades(34, 1.15) },
}
