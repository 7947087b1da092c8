local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local performer = require "performer"
local person = require "person"
local rig = require "rig"

local COLOURS = { "#ff5a6a", "#ffa03a", "#ffe44a", "#5ae08a", "#4ab8ff", "#a07aff" }
local rainbow = ink.all(#COLOURS, function(i) return ink.line(ink.oval(0, 0, 142 - i * 9), COLOURS[i], 9, 0.85) end)

local GUARDS = { armR = -96, forearmR = 20, heldR = 76, armL = -20, whole = { y = -22, grow = 0.06 }, halo = { grow = 0.25 } }

return performer {
  id = 1513, name = "虹桥守望者", about = "能听见草长的声音，自然也听见你在装弹。", score = 200, rooms = { 27 }, light = "#ffe44a", size = 0.82,
  figure = person { dress = "armour", skin = "#a8683c", cloth = "#5a3a8a", under = "#3a2a6a", plate = "#ffc02e", sash = "#ffffff", trim = "#fff0a0", accent = "#4ab8ff", right = gear.sword "#ffe8a0", left = gear.shield "#4a5ad8",
    head = { eyes = "glowing", iris = "#ffc02e", brows = "stern", mouth = "stern", hat = "helmet", hatColour = "#ffc02e", accent = "#a07aff" },
    { name = "halo", on = "body", at = { 0, -60 }, z = -8, art = rainbow },
    motions = { standby0 = { seconds = 2.6, rig.poses { { 0, {} }, { 0.2, GUARDS }, { 0.8, GUARDS }, { 1, {} } } } } },
  trick = { fx.after(0.4, fx.group("bridge", each(#COLOURS, function(i) return with(fx.ring(COLOURS[i], 340 + i * 60, 1), { name = "ring" .. i }) end))), fx.glitter("#ffffff", 400, 360, 40) },
}
