local draw = require "fish_art"
local both, body, fin, placed, line, glow, eye, fan = draw.both, draw.body, draw.fin, draw.placed, draw.line, draw.glow, draw.eye, draw.fan
local repeated, inked = draw.repeated, draw.inked

local function picture(swing)
  local tassel = repeated(-12, 12, 4, function(y) return line(("M-44 %gQ-74 %g -104 %g"):format(y / 3, y + 8 * swing, y * 1.4 - 6 * swing), "#ffd24a", 3) end)
  local function cap(x) return inked(("M%d -24h14v48h-14Z"):format(x), "#ffd24a", "#6b3505") end
  return glow(24, 0, 84, "#ffb02e") .. tassel .. both(placed(30, 50, 116 + 22 * swing, fin(fan(34, 28), { "#ffc21f", "#fff7b8", "#8a4404" }, true))) .. cap(-46) .. cap(80)
    .. placed(24, 0, 0, body({ { 60, 0 }, { 44, 42 }, { 0, 58 }, { -44, 42 }, { -60, 0 } }, { "#ff4a2a", "#d8141e", "#5a0408" },
      glow(0, 0, 46, "#ffe25a") .. both(line("M60 0Q0 36 -60 0M60 10Q0 84 -60 10", "#ffd24a", 2)))) .. both(eye(58, 22, 9))
end

return {
  id = 393, name = "宫灯鱼", score = 14, about = "走到哪里，哪里就像过年。",
  rooms = { 29 }, length = 122, height = 180, beat = 1, wave = 0, hit = { 92, -60, 58 }, picture = picture,
}
