-- A panda in the robe of a sage, with the wheel of the eight trigrams behind it.

local gear = require "gear"
local ink = require "ink"
local person = require "person"
local rig = require "rig"
local metal, line, spot, fill, cord, at = ink.metal, ink.line, ink.spot, ink.fill, ink.cord, ink.at

local taiji = { JADE = "#5fe0a0", GOLD = "#ffd24a" }

-- The sign of light and dark.
function taiji.sign(radius)
  local r, half = radius, radius / 2
  local dark = ("M0 %g A%g %g 0 0 1 0 %gA%g %g 0 0 1 0 0A%g %g 0 0 0 0 %gZ"):format(-r, r, r, r, half, half, half, half, -r)
  return metal(ink.oval(0, 0, r * 1.13), ink.GOLD) .. spot(0, 0, r, r, "#f8fbff") .. fill(dark, "#1e2238") .. spot(0, -half, r * 0.16, r * 0.16, "#1e2238") .. spot(0, half, r * 0.16, r * 0.16, "#f8fbff")
end

local bamboo = cord("M0 -130V96", "#4fb84a", 11) .. ink.all(5, function(i) return line(("M-7 %dH7"):format(i * 42 - 158), "#1f6a2a", 3) end)
  .. at(2, -96, 40, ink.fan(3, ink.solid(ink.tongue(46, 13, 6), "#7ae06a"), -34, 34)) .. at(-2, -52, -60, ink.solid(ink.tongue(38, 12, 4), "#7ae06a"))

-- Palms that push to the picture's left and right. The staff leans along.
local LEFT, RIGHT = { armL = -58, forearmL = -44 }, { armR = -34, forearmR = 30, heldR = 64 }
local function pushing(pose, lean)
  local gathered = { armL = 20, forearmL = 40, armR = 12, body = -lean / 2, whole = { y = 10, stretch = -0.05 } }
  return { seconds = 4.2, rig.poses { { 0, {} }, { 0.2, gathered }, { 0.44, gathered }, { 0.52, merge(pose, { body = lean, head = lean / 2, whole = { y = -6 } }) }, { 0.74, merge(pose, { body = lean }) }, { 1, {} } } }
end

taiji.figure = person { dress = "robe", skin = "#ffffff", cloth = "#262b48", under = "#f2f6ff", sash = "#b81f30", trim = taiji.GOLD, accent = taiji.JADE, bulk = 1.08,
  badge = at(0, -26, 0, taiji.sign(15)), right = bamboo, head = { face = "panda", eyes = "calm", iris = "#4a2a18", headSize = 1.12, beard = "goatee", hairColour = "#e8edf8" },
  gear.halo("trigrams", taiji.GOLD), gear.ribbon(taiji.JADE), gear.cloud("#e8fff4", 112),
  motions = {
    standby0 = { seconds = 2.6, rig.poses { { 0, {} }, { 0.25, merge(LEFT, { body = 8 }) }, { 0.5, merge(RIGHT, { body = -8 }) }, { 0.75, merge(LEFT, RIGHT, { whole = { y = -22, grow = 0.08 }, halo = { grow = 0.25 } }) }, { 1, {} } } },
    pushLeft = pushing(LEFT, 9), pushRight = pushing(RIGHT, -9), pushBoth = pushing(merge(LEFT, RIGHT), 0),
    merging = { seconds = 3.5, rig.poses { { 0, {} }, { 0.3, merge(LEFT, RIGHT) }, { 0.75, { armL = -20, forearmL = 70, whole = { grow = 0.06 }, halo = { grow = 0.3 } } }, { 0.92, merge(LEFT, RIGHT, { whole = { y = -24, grow = 0.12 }, halo = { grow = 0.5 } }) }, { 1, merge(LEFT, RIGHT) } } },
    bowing = { seconds = 2.4, rig.poses { { 0, merge(LEFT, RIGHT) }, { 0.2, { armL = 16, forearmL = 60, body = 0, head = { y = 10 } } }, { 1, { armL = 16, forearmL = 60, head = { y = 10 } } } } },
  },
}

return taiji
