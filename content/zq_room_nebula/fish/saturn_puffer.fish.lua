local draw = require "fish_art"
local both, body, fin, placed, spot, eye, band, fan = draw.both, draw.body, draw.fin, draw.placed, draw.spot, draw.eye, draw.band, draw.fan

local function picture(swing)
  local function ring(sweep) return placed(14, 0, 10 * swing, draw.limb(("M0 -88A26 88 0 0 %d 0 88"):format(sweep), "#8ff0ff", "#1a3a8c", 9)) end
  local fins = { "#ff9a5a", "#ffe8c8", "#6b2408" }
  return placed(-40, 0, 180, fin(fan(54, 52), fins, true)) .. ring(1)
    .. placed(16, 0, 0, body({ { 62, 0 }, { 44, 44 }, { 0, 62 }, { -44, 44 }, { -62, 0 } }, { "#ffb86a", "#ffe0a8", "#6b2408" }, band(-36, 10, "#d8682a") .. band(-10, 6, "#fff3d8") .. band(10, 12, "#e8843a")))
    .. ring(0) .. spot(78, 0, 6, 9, "#f0605a") .. both(eye(52, 22, 11))
end

return {
  id = 373, name = "土星河豚", score = 18, about = "鼓起来以后，光环就摘不下来了。",
  rooms = { 27 }, length = 132, height = 200, beat = 1.2, wave = 0, hit = { 82, -70, 66 }, picture = picture,
}
