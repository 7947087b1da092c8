local draw = require "fish_art"
local both, body, placed, eye, inked = draw.both, draw.body, draw.placed, draw.eye, draw.inked

local function picture(swing)
  return inked(("M20 -14Q-30 %g -104 %gQ-30 %g 20 14Z"):format(-30 + 16 * swing, -14 * swing, 30 + 16 * swing), "#6a7a8acc", "#1a2028")
    .. placed(50, 0, 0, body({ { 48, 0 }, { 34, 32 }, { -6, 39 }, { -38, 20 }, { -46, 0 } }, { "#2c3440", "#56647a", "#0a0e14", rim = 3 })) .. both(eye(72, 20, 12))
end

return {
  id = 340, name = "蝌蚪", score = 2, about = "成群结队地找妈妈。",
  rooms = { 10 }, shoals = true, length = 54, height = 100, beat = 0.35, picture = picture,
}
