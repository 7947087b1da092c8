local creatures = require "creatures"
local gear = require "gear"
local ink = require "ink"
local machine = require "machine_beast"
local rig = require "rig"
local metal, oval = ink.metal, ink.oval

local SNAP = { head = -18, headJaw = 34 }

return machine { colour = "#ffd24a", seconds = 5, hidden = 70,
  id = 1283, name = "钢颚鳄", about = "从流水线下面钻出来，一口能咬断一根钢梁。", score = 260, size = 1.15,
  figure = rig.figure {
    creatures.beast { head = "crocodile", skin = "#4a9a7a", belly = "#d8e8c0", marks = "plates", markColour = "#1c4a3c", iris = "#ff5a2a" },
    { name = "cog", on = "body", at = { -10, -34 }, z = 0.5, spin = 180, art = metal(oval(0, 0, 30), "#ffb52e") .. ink.fan(8, ink.at(0, -30, 0, metal("M-7 -8H7V6H-7Z", "#ffb52e")), 0, 315) .. metal(oval(0, 0, 12), "#b0c0d4") },
    motions = {
      standby0 = { seconds = 2.4, creatures.stance, rig.poses { { 0, {} }, { 0.2, SNAP }, { 0.3, {} }, { 0.45, SNAP }, { 0.55, {} }, { 0.7, SNAP }, { 0.8, {} }, { 1, {} } } },
      rises = { seconds = 2, creatures.stance, rig.poses { { 0, { whole = { y = 120, grow = -0.7, fade = 1 } } }, { 0.4, merge(SNAP, { whole = { y = -30, grow = 0.15 } }) }, { 0.7, { headJaw = 30 } }, { 1, {} } } },
    },
  },
  tracks = { { { require("tracks").bezier { -5, -1, 0, 3, 4, -3, 13, 1 }, speed = 0.7 } }, { { require("tracks").bezier { 5, 1, 0, -3, -4, 3, -13, -1 }, speed = 0.7 } } },
}
