-- The ship's mate, a mermaid who shows newcomers the ropes.

local ink = require "ink"
local person = require "person"
local rig = require "rig"
local line, metal, solid, even = ink.line, ink.metal, ink.solid, ink.even

local NAVY = "#1b2f6e"

local badge = metal(ink.oval(0, -8, 10), ink.GOLD) .. line("M0 -13V-3M-3.5 -10.5H3.5M-5.5 -6.5Q-4 -3 0 -3Q4 -3 5.5 -6.5", "#8a4a10", 1.9)
local cap = solid(ink.blob "-33,-6! -42,-22 -28,-36 0,-40 28,-36 42,-22 33,-6! 0,-2", ink.WHITE)
  .. solid(even "0,-18 34,-12! 36,2! 0,-3", "#2456c8", line("M-35 -1Q0 -7 35 -1M-34 -10Q0 -16 34 -10", ink.GOLD, 2.6)) .. solid(even "0,-5 32,0! 20,10 0,12", NAVY) .. ink.at(0, -17, 0, badge)

local HAND_ON_HIP = { armL = -22, forearmL = 62, handL = -30 }
local CHEERING = { armR = -92, forearmR = -70, armL = -92, forearmL = -70 }
local bobbing = rig.sway("whole", 6, { channel = "y" })

return person { dress = "bodice", lower = "fluke", skin = "#ffdcc2", cloth = "#2f6fe0", under = "#ff6f7d", accent = "#ffb83a",
  head = { face = "girl", eyes = "sparkling", iris = "#0f9fd8", hair = "waves", hairColour = "#ffa836", hat = ink.at(15, -42, 16, cap, 1.14) },
  motions = {
    greet = { seconds = 2, loops = true, bobbing, rig.sway("forearmR", 20, { pace = 2 }), rig.poses { { 0, merge(HAND_ON_HIP, { armR = -74, forearmR = -98, handR = -6, head = 4, body = -2 }) } } },
    explain = { seconds = 4, loops = true, bobbing, rig.sway("armR", 9), rig.poses { { 0, merge(HAND_ON_HIP, { armR = -38, forearmR = -60, handR = -24, head = 3 }) } } },
    cheer = { seconds = 1, loops = true, rig.sway("whole", 12, { channel = "y", pace = 2 }), rig.sway("armR", 12, { pace = 2 }), rig.sway("armL", 12, { pace = 2 }), rig.poses { { 0, CHEERING } } },
  } }
