local fx = require "fx"
local gear = require "gear"
local performer = require "performer"
local person = require "person"
local rig = require "rig"

local HIGH = { armR = -110, forearmR = 10, heldR = 120, armL = -110, forearmL = 10, heldL = 120, whole = { y = -26 } }
local CROSSED = { armR = 40, forearmR = 96, heldR = -200, armL = 40, forearmL = 96, heldL = -200, body = -8, whole = { y = 10, grow = 0.12 } }

return performer {
  id = 1501, name = "黑旋风", about = "两把板斧舞得密不透风，就是总忘了先问路。", score = 150, rooms = { 18 }, light = "#ff8a4a",
  figure = person { dress = "bare", skin = "#8a5a3c", cloth = "#2c3040", under = "#3a4258", sash = "#d8262e", plate = "#b98a4a", bulk = 1.12, right = gear.axe(), left = gear.axe(),
    head = { face = "plump", eyes = "round", brows = "bushy", mouth = "grin", hair = "wild", hairColour = "#231d26", beard = "full" },
    motions = { standby0 = { seconds = 2.2, rig.poses { { 0, {} }, { 0.16, HIGH }, { 0.3, CROSSED }, { 0.44, HIGH }, { 0.58, CROSSED }, { 0.72, HIGH }, { 0.86, CROSSED }, { 1, {} } } } } },
  trick = { with(fx.slash("#ffd0a0", 520), { rotation = 30 }), fx.after(0.6, with(fx.slash("#ffffff", 560), { rotation = 200 })), fx.after(1.2, with(fx.slash("#ffd0a0", 600), { rotation = 80 })) },
}
