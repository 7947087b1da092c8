local gear = require "gear"
local ink = require "ink"
local rig = require "rig"
local spirit = require "temple_spirit"
local solid, line, fill = ink.solid, ink.line, ink.fill
local even, blob, oval, at, both = ink.even, ink.blob, ink.oval, ink.at, ink.both

local FUR, SKIN = "#7a3a5a", "#ff9a8a"

local face = both(solid(blob "14,-30! 30,-92! 54,-40 40,-14!", FUR, fill("M24 -32L34 -72L44 -34Z", SKIN))) .. solid(even "0,-44 40,-34 50,4 30,38 0,46", FUR, fill(even "0,-4 26,0 24,30 0,38", SKIN))
  .. both(ink.gem(20, -8, 13, "#ffd22e") .. ink.spot(19, -7, 4, 8, ink.LINE) .. line("M6 -20L34 -26", ink.LINE, 5) .. at(8, 22, 180, solid(ink.tongue(20, 8), ink.WHITE))) .. solid(oval(0, 10, 9, 6), ink.LINE)
local flap = { wingR = 34, wingL = 34, whole = { y = 14 } }

return spirit { colour = "#ff5a7a", clips = { "swim0", "standby0", dead0 = { "dead0", seconds = 2 } },
  id = 708, name = "神殿血蝠", about = "倒挂了一千年，一醒来就饿。", score = 95, size = 0.9,
  figure = rig.figure { hit = { -130, -80, 130, 60 },
    motions = { swim0 = { seconds = 2, loops = true, rig.poses { { 0, {} }, { 0.12, flap }, { 0.25, {} }, { 0.37, flap }, { 0.5, {} }, { 0.62, flap }, { 0.75, {} }, { 0.87, flap }, { 1, {} } } },
      standby0 = { seconds = 2, rig.poses { { 0, {} }, { 0.3, { wingR = -30, wingL = -30, body = { grow = 0.25 } } }, { 0.5, { wingR = 70, wingL = 70 } }, { 0.8, { whole = { turn = 360 } } }, { 1, { whole = { turn = 360 } } } } } },
    gear.pair("wing", { on = "body", at = { 24, -4 }, z = -2, art = gear.wing("skin", "#4a2038", "#b04a6a") }),
    { name = "body", art = both(solid(blob "8,40! 18,40! 22,62! 8,64!", FUR)) .. face },
  },
}
