-- The screen bombs: things that drift upright through the water, smoulder when they are caught, and blow up all around.

local figure = require "figure"
local ink = require "ink"
local rig = require "rig"
local tracks = require "tracks"

local bomb = { IRON = "#5a6290" }

local HOT, DEATH_SECONDS = "#ff3a1a", 2.5

-- Angry eyes that glow out of the iron.
function bomb.eyes(colour)
  return ink.both(ink.glow(30, 0, 30, colour, 0.8) .. ink.solid("M10 -4L50 -20Q56 14 32 16Q12 16 10 -4Z", colour) .. ink.spot(30, 2, 6, 9, ink.LINE) .. ink.spot(27, -3, 3, 3, "#ffffff") .. ink.cord("M6 -10L54 -30", "#2a2740", 9))
end

-- `shape` is the outline of what turns red before the blast, and `alarm` names the part that flickers.
function bomb.puppet(hit, shape, alarm, parts)
  return rig.figure { hit = hit,
    motions = {
      swim0 = { seconds = 2, loops = true, rig.sway("whole", 8, { channel = "y" }), rig.sway("whole", 6, { phase = 0.2 }), rig.poses { { 0, { heat = { fade = 1 } } } } },
      dead0 = { seconds = DEATH_SECONDS, rig.tremble(5), rig.poses { { 0, { heat = { fade = 1 } } }, { 1, { whole = { grow = 0.35 } } } }, rig.sway("whole", 0.05, { channel = "grow", pace = 3 }), rig.sway(alarm, 0.3, { channel = "grow", pace = 5 }) },
    },
    parts,
    { name = "heat", z = 6, light = true, art = ink.fill(shape, HOT, 0.6) .. ink.glow(0, 0, 120, HOT, 0.7) },
  }
end

function bomb.fish(spec)
  return figure.fish(merge({ score = 400, maxScore = 900, row = { ConvertAnimTime = 100 }, comes = "sent", announced = "banner", size = 0.72, largest = 1,
    clips = { "swim0", "dead0" },
    -- Near the middle, where the blast reaches most.
    tracks = { { { tracks.bezier { 11.5, -1, 4, 1.8, -4, -2.4, -11.5, 0.4 }, speed = 0.55 } }, { { tracks.bezier { -11.5, 0.6, -4, -2.4, 4, 1.6, 11.5, -1 }, speed = 0.55 } } },
  }, spec))
end

return bomb
