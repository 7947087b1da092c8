local draw = require "fish_art"
local both, body, fin, placed, line, spot, eye = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.spot, draw.eye
local fan, repeated = draw.fan, draw.repeated

local function picture(swing)
  local tip, back = 88 + 14 * swing, "#2f4f86"
  local marks = both(draw.shape(draw.loop { { 56, 12, true }, { 44, 42 }, { 22, 50, true }, { 32, 24 } }, "#e4f4ff", 'opacity="0.85"')
    .. repeated(0, 7, 1, function(i) return spot(14 - i % 3 * 11, 14 + i * tip / 13, 2.4, 2.4, "#8fe4ff") end))
  return line(("M-30 0Q-70 %g -104 %g"):format(8 * swing, -5 * swing), "#1b2f58", 3.5) .. both(placed(66, 15, 4, fin(fan(26, 12), { back, "#9cc3ee", "#0d1a38" })) .. placed(-24, 8, 160, fin(fan(26, 16), { back, back, "#0d1a38" })))
    .. body({ { 70, 0 }, { 68, 20 }, { 48, tip * 0.58 }, { -4 - 6 * swing, tip, true }, { -2, tip * 0.52 }, { -22, 18 }, { -36, 0 } }, { back, "#4d86cc", "#0d1a38", rim = 1.5 }, marks)
    .. line("M52 0H-28", "#1b2f58", 3, 0.5) .. both(eye(62, 20, 3.6))
end

return {
  id = 44, name = "魔鬼鱼", score = 30, about = "扇动双翼，在水中滑翔。",
  rooms = { 5 },
  length = 200, height = 220, beat = 1.6, wave = 0.02, hit = { 76, -34, 76 }, picture = picture,
}
