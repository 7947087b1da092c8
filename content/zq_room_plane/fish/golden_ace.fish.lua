local aircraft = require "aircraft"
local draw = require "fish_art"
local line = draw.line

return {
  id = 412, name = "黄金王牌", score = 120, about = "从没被击落过，所以镀了一身金。",
  rooms = { 11 }, glitters = true, length = 280, height = 180, wave = 0, beat = 0.25, hit = { 98, -80, 54 },
  picture = aircraft.jet { skin = { "#fff0a8", "#f0a818", "#6b3505", rim = 1.3 }, wings = "#ffc93a",
    wing = "M46 0L14 24L22 84L8 86L-40 30L-44 0Z", tail = "M-44 0L-74 48H-90L-78 0Z",
    onWing = line("M10 26L18 86", "#e0281e", 9) .. aircraft.roundel(-10, 36, 9, "#e0281e"), marks = line("M24 0H-60", "#e0281e", 6) .. draw.band(94, 12, "#e0281e") },
}
