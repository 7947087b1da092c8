local builds = require "fish_builds"
local draw = require "fish_art"
local both, body, placed, line, spot, eye, scaled = draw.both, draw.body, draw.placed, draw.line, draw.spot, draw.eye, draw.scaled

local SKIN = { "#6fd23a", "#d6f58a", "#1f5410" }

local function picture(swing)
  local kick = 20 * swing
  local toes = draw.limb("M0 0l-20 -10M0 0l-23 2M0 0l-17 13", SKIN[1], SKIN[3], 4)
  local legs = draw.limb(("M-26 18L%g %gL%g %g"):format(-20 - kick, 62 - kick * 0.6, -62 - kick, 42 - kick * 0.5), SKIN[1], SKIN[3], 15) .. placed(-64 - kick, 42 - kick * 0.5, -14, toes)
    .. draw.limb("M32 24L36 52L54 58", SKIN[1], SKIN[3], 9) .. placed(54, 58, 190, scaled(0.7, toes))
  return both(legs) .. body({ { 88, 0 }, { 72, 30 }, { 20, 40 }, { -30, 26 }, { -46, 0 } }, SKIN, line("M70 0H-40", "#eaffb0", 4) .. builds.speckles(16, 7, "#2f8a24"))
    .. both(spot(62, 24, 17, 17, SKIN[3]) .. spot(62, 24, 15, 15, SKIN[1]) .. eye(64, 25, 10, "#ffe14a"))
end

return {
  id = 339, name = "青蛙", score = 10, about = "蛙泳的祖师爷。",
  rooms = { 10, 18, 25 }, length = 104, height = 180, beat = 0.9, wave = 0, hit = { 88, -70, 54 }, picture = picture,
}
