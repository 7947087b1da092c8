local draw = require "fish_art"
local both, body, fin, placed, spot, eye, fan = draw.both, draw.body, draw.fin, draw.placed, draw.spot, draw.eye, draw.fan
local repeated = draw.repeated

local function picture(swing)
  local fins = { "#ffd257", "#fff3bd", "#8a5a12" }
  local puff = 1 + 0.04 * swing
  local spines = repeated(15, 345, 22, function(degrees) return placed(0, 0, degrees, draw.shape("M56 -7L76 0L56 7Z", "#fff3d0", 'stroke="#8a5a12" stroke-width="2"')) end)
  local dots = both(spot(-30, 14, 7, 7, "#6b7a1e") .. spot(-6, 32, 6, 6, "#6b7a1e") .. spot(-2, 8, 5, 5, "#6b7a1e") .. spot(-34, 38, 5, 5, "#6b7a1e"))
  return placed(-44, 0, 180, fin(fan(52, 50), fins, true)) .. both(placed(26, 52, 110 + 28 * swing, fin(fan(36, 30), fins, true)))
    .. ('<g transform="translate(16 0) scale(%g)">'):format(puff) .. spines .. spot(66, 0, 9, 13, "#f0705a")
    .. body({ { 64, 0 }, { 45, 44 }, { 0, 61 }, { -45, 43 }, { -64, 0 } }, { "#b9c93a", "#fff0b0", "#6a5410" }, dots) .. both(eye(36, 25, 13)) .. "</g>"
end

return {
  id = 7, name = "河豚", score = 6, about = "一生气就鼓成一个刺球。",
  rooms = { 5 }, often = 2,
  length = 92, height = 190, beat = 0.6, wave = 0.04, hit = { 88, -70, 66 }, picture = picture,
}
