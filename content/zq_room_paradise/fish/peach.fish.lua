local draw = require "fish_art"
local both, body, fin, placed, line, spot, eye = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.spot, draw.eye

local function picture(swing)
  return both(placed(-40, 4, 152 + 16 * swing, fin({ { 0, 0, true }, { 30, -19 }, { 70, 0, true }, { 30, 19 } }, { "#2f9a4a", "#a8f07a", "#14501f" }) .. line("M4 0H60", "#14501f", 1.5)))
    .. body({ { 98, 0, true }, { 66, 36 }, { 14, 62 }, { -36, 48 }, { -50, 14 }, { -42, 0, true } }, { "#ffc8b8", "#fff0c8", "#a8284a" }, spot(84, 0, 56, 60, "#ff4f7a", 0.45) .. spot(98, 0, 40, 44, "#ff2f62", 0.5))
    .. line("M90 0Q20 -14 -40 0", "#d8486a", 2, 0.6) .. both(eye(44, 22, 8))
end

return {
  id = 571, name = "蟠桃", score = 22, about = "三千年一熟，熟了就自己跑掉。",
  rooms = { 26 }, length = 128, height = 140, beat = 0.8, wave = 0, hit = { 94, -60, 58 }, picture = picture,
}
