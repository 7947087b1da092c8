local draw = require "fish_art"
local both, body, fin, placed, line, spot, eye = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.spot, draw.eye
local fan, repeated = draw.fan, draw.repeated

local function picture(swing)
  local fins = { "#4a3aa8", "#5fe0e6", "#150f45" }
  local teeth = repeated(-60, 60, 15, function(degrees) return placed(12, 0, degrees, draw.shape("M55 -5L41 0L55 5Z", "#fff")) end)
  return placed(-58, 0, 180, fin(fan(44, 52), fins, true)) .. both(placed(-8, 40, 118 + 20 * swing, fin(fan(40, 36), fins, true)))
    .. spot(22, 0, 50, 53, "#2b2170") .. spot(22, 0, 45, 47, "#8a1236") .. teeth
    .. body({ { 50, 0 }, { 38, 38 }, { 0, 50 }, { -40, 28 }, { -62, 8, true } }, { "#5a48c8", "#33278a", "#120c3c" },
      both(repeated(0, 4, 1, function(i) return draw.glow(-2 - 11 * i, 34 - 6.5 * i, 7, "#5ff5ff") end)))
    .. both(eye(26, 22, 10, "#ffe14a")) .. line(("M14 0Q60 %g 86 %g"):format(-10 * swing, 5 * swing), "#b7a8ff", 3) .. draw.glow(87, 5 * swing, 22, "#ffee6b") .. spot(87, 5 * swing, 6, 6, "#fffbd0")
end

return {
  id = 40, name = "灯笼鱼", score = 15, about = "头顶一盏小灯，从深海赶来。",
  rooms = { 5 },
  length = 134, height = 170, beat = 0.9, wave = 0.06, hit = { 90, -80, 52 }, picture = picture,
}
