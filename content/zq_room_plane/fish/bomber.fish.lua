local aircraft = require "aircraft"
local draw = require "fish_art"
local both, body, limb, line, placed = draw.both, draw.body, draw.limb, draw.line, draw.placed

return {
  id = 411, name = "空中堡垒", score = 60, about = "四台引擎，一肚子的金币。",
  rooms = { 11 }, length = 270, height = 220, wave = 0, beat = 0.25, hit = { 94, -90, 62 },
  picture = aircraft.plane { skin = { "#6a8a9c", "#38505f", "#101c28", rim = 1.3 }, wings = "#587888",
    side = { { 98, 0 }, { 86, 11 }, { 30, 14 }, { -40, 10 }, { -96, 3 }, { -100, 0 } }, wing = "M46 0L28 98Q20 110 8 102L-8 0Z", tail = "M-62 0L-78 42Q-88 48 -94 40V0Z",
    onWing = line("M0 100H40", "#ffd24a", 12) .. aircraft.roundel(17, 80, 9, "#2060d0"), marks = draw.band(-48, 8, "#ffd24a"),
    over = function(swing)
      local function engine(x, y) return placed(x, y, 0, body({ { 18, 0 }, { 13, 7 }, { -8, 6 }, { -24, 0 } }, { "#f0483a", "#a82018", "#101c28", rim = 1.2 }) .. aircraft.propeller(19, 0, 14, swing)) end
      return both(engine(42, 31) .. engine(36, 60)) .. aircraft.canopy(88, 8, 7) .. aircraft.canopy(62, 9, 8) .. limb("M14 -2H36M14 2H36", "#c4d2e4", "#101c28", 0.6) .. aircraft.canopy(12, 7, 7)
    end },
}
