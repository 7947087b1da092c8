local draw = require "fish_art"
local inked, line, placed, repeated, spot = draw.inked, draw.line, draw.placed, draw.repeated, draw.spot

local GORES = { "#ff5a7a", "#fff3dc", "#38c8f0", "#ffd24a" }

return {
  id = 406, name = "热气球", score = 10, about = "风往哪儿吹，它就往哪儿去。",
  rooms = { 11 }, length = 112, height = 190, wave = 0, beat = 2.4, hit = { 96, -76, 80 },
  picture = function(swing, turn)
    local gores = repeated(1, 12, 1, function(i) return placed(0, 0, i * 30, inked("M0 0L78 -21Q96 0 78 21Z", GORES[i % 4 + 1], "#4a1440", 2)) end)
    return line(("M-70 0Q-90 %g -106 0"):format(12 * swing), "#ffd24a", 7)
      .. placed(12, 0, math.deg(turn) / 3, gores) .. spot(12, 0, 20, 20, "#4a1440") .. spot(12, 0, 17, 17, "#fff3b0") .. spot(-14, -36, 30, 20, "#fff", 0.3)
  end,
}
