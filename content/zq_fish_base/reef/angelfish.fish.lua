local draw = require "fish_art"
local both, body, fin, placed, line, eye, band = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.eye, draw.band
local fork = draw.fork

local function picture(swing)
  local fins = { "#b06bff", "#ffc4f5", "#4a1a86" }
  local veil = { { 44, 18, true }, { 6, 58 }, { -70, 82 + 5 * swing, true }, { -36, 46 }, { -34, 10, true } }
  return both(line(("M46 20Q10 %g -60 %g"):format(100, 92 - 6 * swing), "#ffe3fb", 2, 0.8) .. fin(veil, { "#ffc4f5", "#9a4ff0", "#4a1a86" }))
    .. placed(-42, 0, 180, fin(fork(62, 62, 0.62), fins, true))
    .. body({ { 94, 0, true }, { 66, 24 }, { 16, 38 }, { -26, 24 }, { -46, 8, true } }, { "#f9ecff", "#d09bff", "#4a1a86" }, band(40, 9, "#5b23a8") .. band(8, 11, "#5b23a8") .. band(-24, 8, "#5b23a8"))
    .. both(eye(66, 14, 7.5, "#ffe14a"))
end

return {
  id = 9, name = "神仙鱼", score = 8, about = "拖着长长的鳍，不紧不慢。",
  rooms = { 5 }, often = 2,
  length = 104, height = 210, beat = 0.9, wave = 0.05, hit = { 88, -80, 55 }, picture = picture,
}
