local draw = require "fish_art"
local both, body, fin, placed, spot, eye, fan = draw.both, draw.body, draw.fin, draw.placed, draw.spot, draw.eye, draw.fan
local blade, repeated = draw.blade, draw.repeated

local function picture(swing)
  local skin = { "#9bd46a", "#5fa84a", "#1f4a1c", rim = 1.6 }
  local function plate(x, y, r)
    local corners = {}
    for i = 1, 6 do corners[i] = { x + r * math.cos(i * math.pi / 3 + math.pi / 6), y + r * math.sin(i * math.pi / 3 + math.pi / 6), true } end
    return draw.shape(draw.loop(corners), "#8a5a1e", 'stroke="#f0d078" stroke-width="2.4"') .. spot(x, y, r * 0.5, r * 0.5, "#b98232", 0.8)
  end
  local plates = repeated(-38, 22, 30, function(x) return plate(x, 0, 17) end) .. both(repeated(-53, 37, 30, function(x) return plate(x, 26, 17) end))
  return placed(-62, 0, 180, fin(blade(26, 12), skin))
    .. both(placed(30, 30, 88 + 28 * swing, fin(blade(66, 32), skin) .. spot(22, 0, 5, 4, "#3f8436") .. spot(36, 3, 4, 3, "#3f8436")) .. placed(-46, 26, 138 - 14 * swing, fin(fan(38, 26), skin)))
    .. body({ { 96, 0 }, { 86, 14 }, { 66, 17 }, { 44, 12, true } }, skin) .. both(eye(81, 11, 4.5))
    .. body({ { 54, 0 }, { 38, 36 }, { -6, 49 }, { -50, 32 }, { -70, 0 } }, { "#6f8a2e", "#55701f", "#2b2a0c" }, plates)
end

return {
  id = 41, name = "海龟", score = 20, about = "背着厚厚的壳，见过大世面。",
  rooms = { 5 }, often = 2,
  length = 156, height = 210, beat = 1.6, wave = 0, hit = { 92, -70, 56 }, picture = picture,
}
