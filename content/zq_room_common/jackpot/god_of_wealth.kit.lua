-- The god of wealth, who brings a pool's gold.

local gear = require "gear"
local person = require "person"
local rig = require "rig"

local RAISED = { armR = -70, forearmR = 26, heldR = 44, armL = -70, forearmL = 26, heldL = 44 }

return person { cloth = "#e02a2a", under = "#ffb52e", sash = "#1f9d6a", bulk = 1.2, right = gear.ingot(), left = gear.ingot(),
  head = { face = "plump", eyes = "laughing", mouth = "grin", beard = "moustache", hat = "official", hatColour = "#c21f2a", headSize = 1.12 },
  gear.cloud "#ffe9c9", gear.halo("rays", "#ffc23a"),
  motions = { bless = { seconds = 5.6,
    rig.poses { { 0, { whole = { grow = -0.85, y = -260, fade = 1 } } }, { 0.09, { whole = { grow = 0.12, y = 14 } } }, { 0.13, {} },
      { 0.2, RAISED }, { 0.34, RAISED }, { 0.4, {} }, { 0.48, RAISED }, { 0.62, RAISED }, { 0.68, {} }, { 0.76, RAISED }, { 1, RAISED } },
    rig.sway("whole", 9, { channel = "y", pace = 2 }), rig.sway("body", 3, { pace = 2 }) } },
}
