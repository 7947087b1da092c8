local aircraft = require "aircraft"
local draw = require "fish_art"
local both, body, limb, line = draw.both, draw.body, draw.limb, draw.line

return {
  id = 404, name = "侦察蜂", score = 6, about = "四只旋翼嗡嗡响，到处打探消息。",
  rooms = { 11 }, length = 82, height = 220, wave = 0, beat = 0.25,
  picture = function(_, turn)
    local function arm(x) return limb(("M0 0L%d 58"):format(x), "#e8eef8", "#1c2438", 12) .. line(("M%d 58m-42 0a42 42 0 1 1 0 0.1"):format(x), "#ffd21f", 7) .. aircraft.rotor(x, 58, 36, turn, "#1c2438") end
    return both(arm(56) .. arm(-56)) .. body({ { 62, 0 }, { 40, 28 }, { -24, 30 }, { -56, 0 } }, { "#ffd21f", "#f0a010", "#3a2404", rim = 4 }, draw.band(-22, 12, "#242030") .. draw.band(2, 12, "#242030"))
      .. draw.eye(38, 0, 13, "#5ff5ff")
  end,
}
