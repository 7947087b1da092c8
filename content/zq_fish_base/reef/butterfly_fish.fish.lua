local draw = require "fish_art"
local both, body, fin, placed, line, spot, eye = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.spot, draw.eye
local band, fan, repeated = draw.band, draw.fan, draw.repeated

local function picture(swing)
  local fins = { "#ffd21f", "#fff07a", "#5a3c00" }
  local wing = { { 46, 20, true }, { 16, 58 }, { -30, 70 + 3 * swing }, { -52, 44 }, { -46, 10, true } }
  return placed(-50, 0, 180, fin(fan(46, 52), fins, true)) .. both(fin(wing, { "#ffb300", "#ffe84d", "#3a2a00", rim = 3.5 }) .. spot(-26, 50, 10, 10, "#fff") .. spot(-26, 50, 7.5, 7.5, "#1a1a30"))
    .. body({ { 100, 0, true }, { 80, 9 }, { 56, 32 }, { 5, 44 }, { -36, 28 }, { -54, 9, true } }, { "#ffffff", "#ffe98a", "#4a3400" },
      repeated(-34, 30, 13, function(x) return line(("M%d -44L%d 0L%d 44"):format(x - 20, x, x - 20), "#555c78", 2, 0.7) end) .. band(58, 15, "#1a1a30"))
    .. both(eye(58, 17, 8))
end

return {
  id = 6, name = "蝴蝶鱼", score = 5, about = "身子扁扁，游起来像蝴蝶飞舞。",
  rooms = { 5 }, shoals = true, often = 2,
  length = 84, height = 170, beat = 0.7, hit = { 90, -80, 55 }, picture = picture,
}
