local draw = require "fish_art"
local body, fin, placed, eye, band, fan, repeated, inked = draw.body, draw.fin, draw.placed, draw.eye, draw.band, draw.fan, draw.repeated, draw.inked

local SKIN = { "#ffb02e", "#ffe08a", "#7a3404" }

local function picture(swing)
  local tail = ("M0 0Q-50 %g -74 6Q-98 24 -80 42Q-62 48 -60 32Q-62 24 -70 27"):format(-14 + 6 * swing)
  return placed(0, -18, -96 + 20 * swing, fin(fan(40, 50), { "#ff7ab0", "#ffe0f0", SKIN[3] }, true)) .. draw.limb(tail, SKIN[1], SKIN[3], 13)
    .. repeated(-20, 80, 20, function(x) return placed(x, -20, -100, inked("M0 -7L15 0L0 7Z", "#ff7a2a", SKIN[3])) end)
    .. placed(6, 6, 0, body({ { 54, 0 }, { 34, 24 }, { -4, 30 }, { -36, 12 }, { -42, 0 } }, SKIN, repeated(-26, 40, 13, function(x) return band(x, 2, SKIN[3]) end)))
    .. draw.limb("M76 6L70 52", SKIN[1], SKIN[3], 14) .. placed(74, -2, 0, body({ { 26, 0 }, { 16, 21 }, { -14, 21 }, { -26, 0 } }, SKIN)) .. eye(78, 2, 10)
end

return {
  id = 63, name = "海马", score = 10, about = "卷着尾巴，慢悠悠地赶路。",
  rooms = { 4, 9 }, spins = true, length = 108, height = 140, beat = 0.5, wave = 0.02, hit = { 98, -88, 44 }, picture = picture,
}
