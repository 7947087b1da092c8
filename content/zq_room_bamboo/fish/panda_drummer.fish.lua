local fx = require "fx"
local ink = require "ink"
local performer = require "performer"
local person = require "person"
local rig = require "rig"

local stick = ink.cord("M0 16V-48", "#c8843a", 6) .. ink.solid(ink.oval(0, -54, 10), "#ffe6c0")
local studs = ink.all(7, function(i) return ink.gem(i * 14 - 56, 6, 3.6, ink.GOLD) end)
local drum = ink.solid(ink.even "0,-8! 50,-8! 58,20 46,46! 0,52", "#d8202e", studs .. ink.line("M-52 38Q0 50 52 38", ink.GOLD, 5)) .. ink.solid(ink.oval(0, -9, 51, 14), "#fff0d0", ink.line(ink.oval(0, -9, 26, 7), "#e0b080", 2))

local RIGHT, LEFT = { armR = 30, forearmR = 92, heldR = -216, armL = -34, heldL = 26, body = 4, head = -5 }, { armL = 30, forearmL = 92, heldL = -216, armR = -34, heldR = 26, body = -4, head = 5 }

return performer {
  id = 1572, name = "腰鼓熊猫", about = "节奏感来自肚皮，越圆越响。", score = 140, rooms = { 25 }, light = "#ff5a4a",
  figure = person { dress = "belly", skin = "#ffffff", cloth = "#f2b02a", under = "#d8202e", sash = "#38a85a", trim = "#d8202e", right = stick, left = stick,
    head = { face = "panda", eyes = "round", iris = "#4a2a18", headSize = 1.08 },
    { name = "band", on = "head", at = { 0, -38 }, z = 5, art = ink.cord("M-38 -24Q0 -40 38 -24", "#d8202e", 8) .. ink.solid(ink.blob "36,-26! 62,-38! 56,-20! 66,-6! 40,-18!", "#d8202e") },
    { name = "drum", on = "body", at = { 0, 18 }, z = 3, art = drum, sway = { 0.03, channel = "stretch", pace = 2 } },
    motions = { standby0 = { seconds = 2.4, rig.poses { { 0, {} }, { 0.1, RIGHT }, { 0.2, LEFT }, { 0.3, RIGHT }, { 0.4, LEFT }, { 0.5, RIGHT }, { 0.6, LEFT }, { 0.7, RIGHT }, { 0.8, LEFT }, { 0.9, merge(RIGHT, LEFT) }, { 1, {} } } } } },
  trick = { with(fx.ring("#ffd24a", 420, 2), { at = { 0, -20 } }), fx.after(0.8, with(fx.ring("#ff7a5a", 520, 2), { at = { 0, -20 } })), fx.after(1.6, with(fx.ring("#ffffff", 620, 3), { at = { 0, -20 } })) },
}
