local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local performer = require "performer"
local person = require "person"
local rig = require "rig"

local catch = ink.solid(ink.blob "0,-18! 13,-4 10,16 4,26! 14,40! -14,40! -4,26! -10,16 -13,-4", "#ff9a3a", ink.spot(5, -4, 2.6, 2.6, ink.LINE) .. ink.line("M-8 8Q0 14 8 8", "#ffe0a0", 2.5))
local rod = ink.cord("M0 40Q0 -80 34 -164", "#7ac04a", 6) .. ink.line("M34 -164V-84", "#ffffff", 1.6) .. ink.at(34, -66, 0, catch)
local basket = ink.solid(ink.blob "-20,-34! 20,-34! 25,2 0,10 -25,2", "#d8a04a", ink.line("M-22 -22H22M-24 -8H24M-10 -34L-12 8M10 -34L12 8", "#8a5a1a", 2)) .. ink.cord("M-18 -34Q0 -60 18 -34", "#8a5a1a", 4)

local BITES, PULLS = { armR = 20, forearmR = 10, heldR = 10, body = 6, head = 6 }, { armR = -60, forearmR = 24, heldR = -6, armL = -50, heldL = 50, body = -8, head = -8, whole = { y = -20 } }

return performer {
  id = 1573, name = "竹溪渔翁", about = "钓了一辈子鱼，今天被鱼钓了。", score = 170, rooms = { 25 }, light = "#6fd8ff",
  figure = person { dress = "robe", skin = "#ffffff", cloth = "#3f8a8a", under = "#e8f4e0", sash = "#8a5a1a", trim = "#c8e08a", right = rod, left = basket,
    head = { face = "panda", eyes = "calm", iris = "#3a2a20", hat = "straw", hatColour = "#e8c06a", accent = "#38a85a", beard = "goatee", hairColour = "#eef2f8" }, gear.cape("#c8963c", "#8a5f24"), gear.waves("#4ac0d8", 112),
    motions = { standby0 = { seconds = 2.4, rig.poses { { 0, {} }, { 0.15, BITES }, { 0.25, {} }, { 0.35, BITES }, { 0.5, PULLS }, { 0.82, PULLS }, { 1, {} } } } } },
  trick = { fx.bubbles(260, 120), fx.after(1, with(fx.splash("#8fe8ff", 420), { at = { 60, -40 } })) },
}
