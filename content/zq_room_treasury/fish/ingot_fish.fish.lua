local draw = require "fish_art"
local both, body, fin, placed, spot, eye, fork = draw.both, draw.body, draw.fin, draw.placed, draw.spot, draw.eye, draw.fork

local GOLD = { "#ffd23a", "#fff3b0", "#7a3c04" }

local function picture(swing)
  local fins = { "#f0382a", "#ffc8a0", "#6b0c04" }
  return placed(-36, 0, 180, fin(fork(66, 74 + 6 * swing, 0.7), fins, true))
    .. body({ { 76, 0 }, { 66, 38 }, { 34, 70 }, { 14, 82, true }, { -8, 66 }, { -36, 34 }, { -44, 0 } }, GOLD, spot(14, 0, 42, 62, "#e8931c", 0.8))
    .. placed(12, 0, 0, body({ { 32, 0 }, { 22, 27 }, { 0, 36 }, { -22, 27 }, { -32, 0 } }, GOLD)) .. spot(4, -14, 10, 7, "#fff", 0.7) .. both(eye(58, 20, 9))
end

return {
  id = 391, name = "元宝鱼", score = 10, about = "沉甸甸的，居然浮得起来。",
  rooms = { 29 }, length = 100, height = 180, beat = 0.7, wave = 0.03, hit = { 78, -70, 68 }, picture = picture,
}
