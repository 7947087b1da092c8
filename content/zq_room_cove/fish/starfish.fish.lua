local draw = require "fish_art"
local both, placed, shape, line, spot, eye, repeated, inked = draw.both, draw.placed, draw.shape, draw.line, draw.spot, draw.eye, draw.repeated, draw.inked
local scaled = draw.scaled

local function picture(swing)
  local star = draw.loop(each(10, function(i)
    local radius, angle = i % 2 == 0 and 100 or 40, i * math.pi / 5 + (i % 2 == 0 and 0.09 * swing * (i % 4 - 1) or 0)
    return { radius * math.cos(angle), radius * math.sin(angle) }
  end))
  return inked(star, "#ff6f6a", "#8a1a2a", 3.5) .. scaled(0.72, shape(star, "#ff9a84"))
    .. repeated(72, 288, 72, function(degrees) return placed(0, 0, degrees, spot(44, 0, 6, 6, "#fff0d0") .. spot(62, 0, 5, 5, "#fff0d0") .. spot(78, 0, 4, 4, "#fff0d0")) end)
    .. both(eye(14, 15, 11)) .. line("M34 -8Q44 0 34 8", "#8a1a2a", 3)
end

return {
  id = 310, name = "海星", score = 8, about = "从天上掉进海里的一颗星。",
  rooms = { 4 }, length = 88, height = 216, beat = 1.2, wave = 0, hit = { 90, -80, 80 }, picture = picture,
}
