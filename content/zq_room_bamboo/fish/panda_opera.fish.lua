local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local performer = require "performer"
local person = require "person"
local rig = require "rig"

local POINTS = { armL = -70, forearmL = 50, armR = -50, heldR = 40, body = 6, head = 8 }
local STRIKES = { armL = 20, forearmL = 60, armR = -70, forearmR = 30, heldR = 70, body = -6, head = -10, whole = { y = -16, grow = 0.1 } }

return performer {
  id = 1574, name = "梨园熊猫", about = "一个亮相要三分钟，因为转身比较慢。", score = 240, rooms = { 25 }, light = "#ff6aa0",
  figure = person { dress = "armour", skin = "#ffffff", cloth = "#38a8c8", under = "#f8f0e0", plate = "#ff8ab0", sash = "#ffd24a", trim = "#ffe08a", accent = "#38c89a", right = gear.spear "#ff5a8a",
    head = { face = "panda", eyes = "lovely", iris = "#3a2a20", hat = "plumes", accent = "#ff5a8a", paint = ink.both(ink.spot(27, 22, 10, 7, "#ff4a7a", 0.7)) }, gear.flags "#ff5a8a",
    motions = { standby0 = { seconds = 2.8, rig.poses { { 0, {} }, { 0.18, POINTS }, { 0.4, POINTS }, { 0.5, STRIKES }, { 0.85, STRIKES }, { 1, {} } } } } },
  trick = { fx.after(1.2, fx.group("pose", { fx.sunburst("#ffb0d0", 460), fx.glitter("#ffe08a", 380, 360, 40) })) },
}
