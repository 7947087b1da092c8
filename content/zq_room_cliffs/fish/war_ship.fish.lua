local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, line, spot, eye, repeated, inked = draw.both, draw.line, draw.spot, draw.eye, draw.repeated, draw.inked

local function roof(x, half, colour)
  return inked(("M%d %dh%dv%dh%dZ"):format(x - half, -half, 2 * half, 2 * half, -2 * half), colour, "#240804", 1)
    .. line(("M%d %dl%d %dM%d %dl%d %d"):format(x - half, -half, 2 * half, 2 * half, x - half, half, 2 * half, -2 * half), "#ffd24a", 1.2)
end

local DECK = both(repeated(-72, 60, 12, function(x) return spot(x, 25 - x * x / 900, 4.5, 3.5, "#ffd24a") .. spot(x, 25 - x * x / 900, 2, 1.6, "#c21f2a") end))
  .. roof(-30, 20, "#1f6a6a") .. roof(-30, 12, "#2f9a8c") .. roof(-66, 9, "#1f6a6a")
  .. inked("M30 -40Q52 0 30 40L22 40Q34 0 22 -40Z", "#fff0d0", "#5a2408", 1) .. line("M24 -24h14M27 -8h14M27 8h14M24 24h14", "#5a2408", 0.8)
  .. inked("M108 0L96 -8L82 -6L88 0L82 6L96 8Z", "#ffd24a", "#6b3505", 1) .. both(eye(96, 4, 1.6, "#ff4a2e"))

return {
  id = 387, name = "楼船", score = 140, about = "水军的旗舰，捕获它可以累积奖金。",
  rooms = { 28 }, glitters = true, length = 350, height = 130, beat = 1.5, wave = 0, hit = { 102, -94, 34 },
  picture = creatures.boat { skin = { "#b81f1a", "#e8482a", "#240804" }, oars = 8, deck = DECK },
}
