local fx = require "fx"
local ink = require "ink"
local performer = require "performer"
local person = require "person"
local rig = require "rig"

local hat = ink.solid(ink.even "0,-112 20,-118 34,-104 52,-96 46,-72 34,-62! 34,-40! 0,-36!", "#ffffff", ink.both(ink.line("M10 -66V-96M24 -64Q26 -80 34 -90", "#b8c4d8", 2)) .. ink.line("M-34 -56Q0 -50 34 -56", "#e8404a", 6))
local wok = ink.cord("M0 22V-22", "#6b3505", 8) .. ink.solid(ink.blob "-46,-52! 46,-52! 34,-24 0,-14 -34,-24", "#3a4254", ink.line("M-40 -46Q0 -34 40 -46", "#8a98b0", 3))
  .. ink.solid(ink.oval(0, -53, 46, 9), "#565f74") .. ink.all(4, function(i) return ink.at(i * 17 - 42, -57, i * 40, ink.solid(ink.tongue(16, 10), i % 2 == 0 and "#8fe05a" or "#ffb04a")) end)
local ladle = ink.cord("M0 22V-66", "#c8d4e4", 5) .. ink.metal(ink.oval(0, -76, 17, 13), "#dfe8f4")

local LOW, TOSS = { armR = 14, forearmR = -6, heldR = -8, body = 3 }, { armR = -46, forearmR = 14, heldR = 32, armL = -30, heldL = 30, head = -8, whole = { y = -12 } }

return performer {
  id = 1571, name = "竹笋大厨", about = "招牌菜是清炒竹笋，客人是他自己。", score = 120, rooms = { 25 }, light = "#ff9a3a",
  figure = person { dress = "belly", skin = "#ffffff", cloth = "#f4f6fa", under = "#3a4254", sash = "#e8404a", trim = "#e8404a", plate = "#e8404a", right = wok, left = ladle,
    head = { face = "panda", eyes = "round", iris = "#4a2a18", hat = hat, headSize = 1.08 },
    motions = { standby0 = { seconds = 2.4, rig.poses { { 0, {} }, { 0.12, LOW }, { 0.22, TOSS }, { 0.36, LOW }, { 0.46, TOSS }, { 0.6, LOW }, { 0.7, TOSS }, { 0.86, TOSS }, { 1, {} } } } } },
  trick = { with(fx.fire("#ff8a2a", 120, 170), { at = { 92, 40, -0.1 } }), with(fx.sparks("#ffd24a", 240, 40), { at = { 92, 60 } }) },
}
