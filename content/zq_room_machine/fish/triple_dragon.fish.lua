local creatures = require "creatures"
local machine = require "machine_beast"
local rig = require "rig"

local ROAR = { head = -18, headJaw = 32, head1 = -16, head1Jaw = 30, head2 = -20, head2Jaw = 30, wing = { grow = 0.25 }, farWing = { grow = 0.25 } }

return machine { colour = "#ff6a2a", seconds = 4, hidden = 45,
  id = 1230, name = "三头机龙", about = "三个头争着指挥同一台发动机。", score = 420, size = 1.3, row = { IsSpecial = true }, announced = "banner",
  figure = rig.figure {
    creatures.beast { hit = { -100, -160, 150, 90 }, head = "dragon", skin = "#8a96b8", belly = "#ffd9a0", marks = "plates", markColour = "#2a3048", mane = "#ff5a2a", iris = "#ff3a2a", horn = "#ffc533",
      wings = { "skin", "#5a6488", "#ff8a3a" }, necks = { { 30, -92, -12 }, { -26, -104, -34 } } },
    motions = {
      standby0 = { seconds = 3, creatures.stance, rig.poses { { 0, {} }, { 0.2, ROAR }, { 0.8, ROAR }, { 1, {} } }, rig.sway("whole", 5, { channel = "y", pace = 3 }) },
      rises = { seconds = 2.5, creatures.stance, rig.poses { { 0, { whole = { y = -200, grow = -0.8, fade = 1 } } }, { 0.45, merge(ROAR, { whole = { grow = 0.15 } }) }, { 0.75, ROAR }, { 1, {} } } },
    },
  },
  tracks = { { { require("tracks").bezier { -4, 2, 0, -3, 4, 3, 14, -1 }, speed = 0.6 } }, { { require("tracks").bezier { 4, -2, 0, 3, -4, -3, -14, 1 }, speed = 0.6 } } },
}
