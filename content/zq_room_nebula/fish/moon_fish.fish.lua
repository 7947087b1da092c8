local draw = require "fish_art"
local both, body, fin, placed, spot, glow, eye, fork = draw.both, draw.body, draw.fin, draw.placed, draw.spot, draw.glow, draw.eye, draw.fork

local function picture(swing)
  return glow(10, 0, 92, "#ffe98f") .. placed(10, 0, 180, fin(fork(84, 50, 0.7), { "#8a7aff", "#e0d8ff", "#2a1c7a" }, true))
    .. body({ { 84, 0 }, { 62, 50 }, { 8, 78 }, { -58 - 5 * swing, 66 + 4 * swing, true }, { -4, 42 }, { 14, 0 } }, { "#ffe98f", "#fffbe0", "#8a6410" },
      spot(40, 36, 9, 9, "#e0b84a") .. spot(20, -54, 7, 7, "#e0b84a") .. spot(34, -8, 6, 6, "#e0b84a") .. spot(-6, 60, 5, 5, "#e0b84a")) .. both(eye(60, 18, 8))
end

return {
  id = 376, name = "月牙鱼", score = 14, about = "初一瘦，十五也没见它胖。",
  rooms = { 27 }, length = 116, height = 190, beat = 1.1, wave = 0.03, hit = { 84, -60, 66 }, picture = picture,
}
