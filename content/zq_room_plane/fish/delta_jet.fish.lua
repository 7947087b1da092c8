local aircraft = require "aircraft"
local draw = require "fish_art"
local line = draw.line

return {
  id = 409, name = "银翼喷气机", score = 30, about = "听见声音的时候，它已经飞远了。",
  rooms = { 11 }, length = 200, height = 160, wave = 0, beat = 0.25, hit = { 96, -78, 46 },
  picture = aircraft.jet { skin = { "#f0f6ff", "#9cb0cc", "#24305a", rim = 1.6 }, wings = "#c4d2e4",
    wing = "M44 0L-44 72H-62L-56 0Z", tail = "M66 0L42 28H34L38 0Z", onWing = line("M30 4L-50 68", "#2a6ad8", 9) .. aircraft.roundel(-38, 34, 9, "#f0382a"), marks = draw.band(90, 14, "#f0382a") },
}
