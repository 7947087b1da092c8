local fx = require "fx"
local gear = require "gear"
local performer = require "performer"
local person = require "person"
local rig = require "rig"

local AIMS = { armR = 10, forearmR = 60, heldR = 8, armL = -20, body = 6, whole = { x = -20, y = -6 } }
local THRUSTS = { armR = -20, forearmR = 30, heldR = 68, armL = -50, body = -6, whole = { x = 26, grow = 0.08 } }

return performer {
  id = 1503, name = "豹子头", about = "八十万禁军教头，专教小鱼排队。", score = 220, rooms = { 18 }, light = "#8fdcff",
  figure = person { dress = "armour", cloth = "#f0f4fa", under = "#34466a", plate = "#b8c8de", sash = "#2f62c8", trim = "#e8f0ff", accent = "#38a8ff", right = gear.spear "#8a2430",
    head = { eyes = "fierce", brows = "stern", mouth = "stern", beard = "goatee", hat = "helmet", hatColour = "#b8c8de", accent = "#e8262e", iris = "#3a5a8a" }, gear.cape("#f8fbff", "#5f86c8"),
    motions = { standby0 = { seconds = 2.2, rig.poses { { 0, {} }, { 0.14, AIMS }, { 0.24, THRUSTS }, { 0.38, AIMS }, { 0.48, THRUSTS }, { 0.62, AIMS }, { 0.72, THRUSTS }, { 0.86, THRUSTS }, { 1, {} } } } } },
  trick = { fx.glitter("#ffffff", 420, 380, 60), fx.after(0.5, fx.slash("#cfeaff", 460)), fx.after(1, with(fx.slash("#cfeaff", 500), { rotation = -25 })), fx.after(1.5, with(fx.slash("#ffffff", 560), { rotation = 20 })) },
}
