-- The thunder god of the north: a red beard, a winged helmet, and a hammer that calls the lightning.

local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local person = require "person"
local rig = require "rig"
local metal, line, cord, both = ink.metal, ink.line, ink.cord, ink.both

local thor = { STORM = "#5fd4ff" }

-- A knot is cut into its head.
function thor.hammer(colour)
  local knot = line("M-24 -96Q-10 -110 0 -96T24 -96M-24 -82Q-10 -68 0 -82T24 -82M0 -112V-66", thor.STORM, 3.5, 0.95)
  return cord("M0 -62V44", ink.WOOD, 9) .. line("M-4 -44l8 8m-8 4l8 8m-8 4l8 8m-8 4l8 8", ink.GOLD, 2.4) .. metal(ink.oval(0, 48, 9), ink.GOLD)
    .. metal(ink.even "0,-120! 42,-120! 56,-108! 56,-70! 42,-58! 0,-58!", colour or "#a9bbd8", both(line("M40 -120V-58", ink.GOLD, 6)) .. knot)
end

local CALLING = { armR = -118, forearmR = 20, heldR = 108, armL = -44, head = -4, whole = { y = -26, grow = 0.06 } }
local STRUCK = { armR = 40, forearmR = 90, heldR = -206, body = -10, whole = { y = 10, grow = 0.08 } }

thor.figure = person { dress = "armour", skin = "#ffd2a6", plate = "#a9bbd8", cloth = "#2c4fb0", under = "#243a80", sash = "#8a1f2a", trim = "#ffc533", accent = thor.STORM,
  right = ink.at(0, 0, 0, thor.hammer(), 0.88), bulk = 1.1,
  head = { hair = "long", hairColour = "#d8602a", beard = "full", brows = "bushy", eyes = "fierce", iris = "#38b8ff", hat = "winged", hatColour = "#b9c8e4", mouth = "grin", headSize = 1.04 },
  gear.cape("#c8202e", "#7a0f1e"), gear.aura(thor.STORM, 200), gear.cloud("#8fa2d0", 112),
  { name = "sparks", on = "heldR", at = { 0, -90 }, z = 6, carries = fx.crackle(thor.STORM, 110, 80) },
  motions = {
    standby0 = { seconds = 2.6, rig.poses { { 0, {} }, { 0.25, CALLING }, { 0.6, CALLING }, { 0.7, STRUCK }, { 0.85, STRUCK }, { 1, {} } } },
    dead0 = { seconds = 1.6, rig.tremble(4), rig.poses { { 0, {} }, { 0.2, CALLING }, { 0.8, merge(CALLING, { whole = { y = -60, grow = 0.14 } }) }, { 1, merge(CALLING, { whole = { y = -160, fade = 1 } }) } } },
  },
}

return thor
