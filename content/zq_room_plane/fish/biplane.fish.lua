local aircraft = require "aircraft"
local draw = require "fish_art"
local both, inked, line, spot = draw.both, draw.inked, draw.line, draw.spot

return {
  id = 405, name = "红色双翼机", score = 8, about = "上了年纪，翻起筋斗来仍是一把好手。",
  rooms = { 11 }, length = 108, height = 210, wave = 0, beat = 0.25,
  picture = aircraft.plane { skin = { "#f0382a", "#b81c1c", "#4a0808", rim = 3 }, wings = "#ffd24a",
    wing = "M34 0V74Q32 88 14 88Q-4 88 -4 74V0Z", tail = "M-62 0L-72 34Q-86 42 -94 32V0Z",
    over = function(swing)
      return spot(2, 0, 13, 12, "#3a2010") .. spot(3, 0, 8, 8, "#c88a50") .. inked("M62 -84Q60 -100 42 -100T22 -84V84Q24 100 42 100T62 84Z", "#f0382a", "#4a0808", 3)
        .. both(line("M24 44H60M24 54H60", "#fff", 4) .. aircraft.roundel(42, 78, 13, "#2060d0")) .. aircraft.propeller(96, 0, 36, swing)
    end },
}
