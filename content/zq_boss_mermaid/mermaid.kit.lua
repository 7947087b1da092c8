-- The mermaid, as she swims, dances and keeps her shop.

local gear = require "gear"
local person = require "person"
local rig = require "rig"

local mermaid = { AQUA = "#5ae8e0", PINK = "#ff8ad0" }
local AQUA, PINK = mermaid.AQUA, mermaid.PINK

local OPEN = { armR = -80, forearmR = 30, armL = -80, forearmL = 30 }

mermaid.figure = person { dress = "bodice", lower = "fluke", skin = "#ffe0cc", cloth = "#9a6af0", under = "#2fc4b8", accent = PINK, trim = "#ffd76a", bulk = 0.94,
  head = { face = "girl", eyes = "sparkling", iris = "#2a8ae8", hair = "waves", hairColour = "#ff7ab8", hat = "crown", hatColour = "#ffe08a", accent = AQUA },
  gear.ribbon "#c0a0ff",
  motions = {
    dance1 = { seconds = 2.4, rig.poses { { 0, {} }, { 0.3, merge(OPEN, { whole = { turn = -20 } }) }, { 0.6, merge(OPEN, { whole = { turn = 20, grow = 0.1 } }) }, { 1, {} } } },
    dance2 = { seconds = 2.4, rig.poses { { 0, {} }, { 0.2, OPEN }, { 0.85, merge(OPEN, { whole = { turn = 720, grow = 0.1 } }) }, { 1, { whole = { turn = 720 } } } } },
    dance3 = { seconds = 2.4, rig.sway("whole", 40, { channel = "x", pace = 1 }), rig.poses { { 0, {} }, { 0.25, { armR = -120, armL = 10 } }, { 0.5, { armR = 10, armL = -120 } }, { 0.75, { armR = -120, armL = 10 } }, { 1, {} } } },
    finale = { seconds = 4, rig.poses { { 0, {} }, { 0.2, merge(OPEN, { whole = { y = 8, grow = 0.1 } }) }, { 0.6, merge(OPEN, { whole = { y = 12, grow = 0.16, turn = 360 } }) }, { 1, merge(OPEN, { whole = { turn = 360, y = 8, grow = 0.1 } }) } } },
  },
}

return mermaid
