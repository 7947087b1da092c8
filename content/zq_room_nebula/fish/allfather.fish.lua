local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local performer = require "performer"
local person = require "person"
local rig = require "rig"

local patch = ink.line("M-44 -22L40 18", ink.LINE, 5) .. ink.solid(ink.oval(-18, 4, 14, 12), "#2a2438", ink.line(ink.oval(-18, 4, 9, 7), ink.GOLD, 1.8))
local raven = ink.solid(ink.blob "-30,16! -14,-2 2,-22 18,-30 30,-20 42,-14! 28,-10 20,8 2,18", "#2c3050", ink.line("M-22 12Q-2 8 12 -8", "#6a78b8", 3) .. ink.spot(24, -20, 3.4, 3.4, "#8fe8ff")) .. ink.cord("M4 16V26M12 14V24", ink.GOLD, 2.5)

local CALLS = { armR = -84, forearmR = 26, heldR = 58, armL = -90, forearmL = 40, whole = { y = -24, grow = 0.08 }, halo = { grow = 0.3 }, ravenR = { x = 40, y = -70, turn = -20 }, ravenL = { x = 40, y = -60, turn = -20 } }

return performer {
  id = 15171, name = "独眼神王", about = "用一只眼换了智慧，用另一只眼盯着你的炮台。", score = 290, rooms = { 27 }, light = "#8f9aff", size = 0.86,
  figure = person { dress = "armour", lower = "skirt", skin = "#f0d0b4", cloth = "#28346a", under = "#1a2048", plate = "#8a98c8", sash = "#5a2a8a", trim = "#ffd24a", accent = "#8fe8ff", right = gear.spear "#ffd24a", bulk = 1.08,
    head = { eyes = "fierce", iris = "#4ad8ff", brows = "bushy", hair = "long", hairColour = "#e4eaf6", beard = "long", hat = "crown" }, gear.cape("#2a3a8a", "#141a40"), gear.halo("rays", "#8f9aff"),
    { name = "patch", on = "head", at = { 0, -38 }, z = 5, art = patch },
    gear.pair("raven", { on = "body", at = { 86, -82 }, z = 6, art = raven, sway = { 5 } }),
    motions = { standby0 = { seconds = 2.8, rig.poses { { 0, {} }, { 0.2, CALLS }, { 0.8, CALLS }, { 1, {} } } } } },
  trick = { fx.runes("#8f9aff", 520), fx.after(0.6, with(fx.lightning("#bfd0ff", 460), { at = { 70, -60 } })), fx.after(1.3, with(fx.lightning("#8fe8ff", 460), { at = { -80, -60 } })) },
}
