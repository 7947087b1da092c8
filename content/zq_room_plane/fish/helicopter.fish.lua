local aircraft = require "aircraft"
local draw = require "fish_art"
local both, body, inked, limb, spot = draw.both, draw.body, draw.inked, draw.limb, draw.spot

local SKIN = { "#3fc860", "#188a48", "#08381c" }

return {
  id = 407, name = "直升机", score = 15, about = "悬在半空，挑最肥的云朵下手。",
  rooms = { 11 }, length = 160, height = 170, wave = 0, beat = 0.25, hit = { 92, -90, 34 },
  picture = function(swing, turn)
    return both(limb("M-2 36H70", "#c4d2e4", "#1c2438", 3.5) .. limb("M14 20V36M52 20V36", "#c4d2e4", "#1c2438", 2.5) .. inked("M-74 0L-80 22H-92V0Z", "#ffd24a", SKIN[3]))
      .. body({ { 94, 0 }, { 78, 22 }, { 34, 29 }, { -6, 14 }, { -40, 6 }, { -100, 3 }, { -102, 0 } }, SKIN, draw.band(-2, 9, "#fff") .. draw.band(-54, 7, "#fff"))
      .. aircraft.canopy(68, 18, 17) .. spot(-98, -8, 4 + 8 * math.abs(swing), 2, "#1c2438") .. aircraft.rotor(26, 0, 80, turn, "#1c2438")
  end,
}
