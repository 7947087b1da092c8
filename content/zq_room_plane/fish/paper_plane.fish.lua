local draw = require "fish_art"
local both, inked, line = draw.both, draw.inked, draw.line

return {
  id = 401, name = "纸飞机", score = 2, about = "不知是谁折的，一直飞到了云上。",
  rooms = { 11 }, shoals = true, length = 60, height = 150, wave = 0, beat = 0.8,
  picture = function(swing)
    local tip = 62 + 6 * swing
    return both(inked(("M102 0L-92 %gL-70 14Z"):format(tip), "#ffffff", "#2a4a8a", 5) .. line(("M20 18L-76 %g"):format(tip - 14), "#ff5a4d", 8))
      .. inked("M102 0L-70 14L-88 0L-70 -14Z", "#b0ccf0", "#2a4a8a", 5)
  end,
}
