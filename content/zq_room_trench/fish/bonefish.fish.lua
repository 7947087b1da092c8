local draw = require "fish_art"
local both, body, fin, placed, spot, glow, fork, repeated = draw.both, draw.body, draw.fin, draw.placed, draw.spot, draw.glow, draw.fork, draw.repeated

local function picture(swing)
  local BONE, INK = "#f2ecd8", "#2a2438"
  local ribs = repeated(-44, 26, 14, function(x)
    local reach = 38 - math.abs(x - 10) * 0.4
    return draw.limb(("M%d %gQ%d 0 %d %g"):format(x - 14 - 3 * swing // 1, -reach, x + 12, x - 14 - 3 * swing // 1, reach), BONE, INK, 4.5)
  end)
  return glow(0, 0, 62, "#5ff5c8") .. placed(-60, 0, 180, fin(fork(44, 64, 0.4), { BONE, "#c8c0a8", INK }, true)) .. draw.limb("M44 0H-62", BONE, INK, 7) .. ribs
    .. body({ { 102, 0 }, { 84, 24 }, { 40, 36, true }, { 44, 0 } }, { BONE, "#d8d0b8", INK }) .. both(spot(70, 14, 11, 10, INK) .. glow(70, 14, 10, "#5ff5c8"))
end

return {
  id = 327, name = "骨头鱼", score = 7, about = "只剩一副骨架，还不肯闲着。",
  rooms = { 6 }, length = 98, height = 130, beat = 0.7, picture = picture,
}
