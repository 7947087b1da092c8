local draw = require "fish_art"
local body, placed, shape, line, eye, repeated, inked = draw.body, draw.placed, draw.shape, draw.line, draw.eye, draw.repeated, draw.inked

local function picture(swing, turn)
  local INK = "#5a2410"
  local feelers = repeated(-24, 24, 8, function(y) return draw.limb(("M40 %gQ74 %g %g %g"):format(y * 0.6 + 14, y + 14 + 6 * math.sin(turn + y), 102 - math.abs(y) / 2, y * 1.3 + 14), "#ffc8a8", INK, 4) end)
  local stripes = repeated(0, 330, 30, function(degrees) return placed(-22, 0, degrees, shape("M14 0Q44 -16 72 -8L72 10Q44 -4 14 0Z", "#d8541c")) end)
  return feelers .. placed(-22, 0, 0, body({ { 70, 0 }, { 50, 50 }, { 0, 68 }, { -50, 48 }, { -68, 0 } }, { "#fff3dc", "#ffe8c8", INK }, placed(22, 0, 0, stripes)))
    .. line("M46 10Q30 -34 -16 -34Q-52 -28 -48 4Q-42 26 -20 22Q-6 14 -12 0Q-18 -8 -26 -2", INK, 3) .. inked("M34 -18Q66 -22 74 2Q52 0 40 14Z", "#a8401c", INK) .. eye(46, 22 + swing, 9)
end

return {
  id = 325, name = "鹦鹉螺", score = 18, about = "背着螺旋的房子，从远古漂到今天。",
  rooms = { 6 }, length = 118, height = 150, beat = 1.2, wave = 0, hit = { 90, -88, 62 }, picture = picture,
}
