local aircraft = require "aircraft"
local draw = require "fish_art"
local both, repeated, shape, spot = draw.both, draw.repeated, draw.shape, draw.spot

return {
  id = 408, name = "鲨嘴战机", score = 20, about = "机头画着一口尖牙，自认是天上的鲨鱼。",
  rooms = { 11 }, length = 165, height = 200, wave = 0, beat = 0.25, hit = { 92, -86, 52 },
  picture = aircraft.plane { skin = { "#c8a860", "#8a7038", "#30240c" }, wings = "#b09850",
    wing = "M52 0L38 82Q30 98 16 92L-6 0Z", tail = "M-60 0L-74 36Q-86 42 -92 32V0Z",
    onWing = spot(36, 30, 18, 10, "#5a7038") .. spot(4, 48, 16, 9, "#5a7038") .. aircraft.roundel(23, 70, 11, "#d8281e"),
    marks = spot(-30, 4, 16, 9, "#5a7038") .. both(shape("M90 4L52 11V22H90Z", "#c8141e") .. repeated(54, 82, 7, function(x) return shape(("M%d %gl3.5 7l3.5 -8Z"):format(x, 20.6 - x * 0.19), "#fff") end)),
    over = function(swing) return aircraft.canopy(14, 20, 8) .. both(draw.eye(46, 10, 3.5)) .. aircraft.propeller(96, 0, 32, swing) end },
}
