local gear = require "gear"
local ink = require "ink"
local machine = require "machine_beast"
local rig = require "rig"
local solid, metal, line, cord = ink.solid, ink.metal, ink.line, ink.cord
local even, oval, at, both = ink.even, ink.oval, ink.at, ink.both

local COPPER, STEEL, BRASS, GLASS = "#e86a3a", "#b0c0d4", "#ffc533", "#5ff5ff"
local ARMS, JOINTS = 4, 4

-- A hose of so many joints, each hanging on the one before.
local function hose(i, side)
  local parts, phase = {}, i / ARMS + (side == "L" and 0.3 or 0)
  for joint = 1, JOINTS do
    local width = 22 - joint * 3.4
    parts[joint] = { name = ("arm%d%s%d"):format(i, side, joint), on = joint == 1 and "body" or ("arm%d%s%d"):format(i, side, joint - 1), mirrored = joint == 1 and side == "L",
      at = joint == 1 and { 12 + (i - 1) * 16, 44 - i * 3 } or { 0, 30 }, turn = joint == 1 and 8 - i * 17 or (joint == JOINTS and 34 or -6), z = -1 - joint / 10 - i / 100, sway = { 11, phase = phase + joint / 6 },
      art = cord("M0 0V30", COPPER, width) .. line(("M%g 15H%g"):format(-width / 2, width / 2), STEEL, 6) .. (joint == JOINTS and at(0, 34, 0, metal(oval(0, 0, 11), BRASS)) or ink.nothing) }
  end
  return parts
end

local spread = { body = { y = -20, grow = 0.08 } }
for i = 1, ARMS do
  for _, side in ipairs { "R", "L" } do spread[("arm%d%s1"):format(i, side)] = -26 end
end

return machine { colour = "#5ff5ff", seconds = 3.2, hidden = 30,
  id = 1254, name = "潜水章鱼", about = "穿着百年前的潜水头盔，八根管子各管各的。", score = 180,
  figure = rig.figure { hit = { -90, -110, 90, 120 },
    motions = { swim0 = { seconds = 2, loops = true, rig.sway("whole", 12, { channel = "y" }), rig.sway("body", 0.05, { channel = "stretch", phase = 0.25 }) }, standby0 = { seconds = 2, rig.hold(spread), rig.tremble(2) } },
    each(ARMS, function(i) return { hose(i, "R"), hose(i, "L") } end),
    { name = "body", art = both(metal("M58 -40H78V-8H58Z", STEEL)) .. metal(even "0,-112 58,-96 74,-34 56,28 0,46", COPPER, line("M-70 -66Q0 -50 70 -66", ink.dark(COPPER), 4) .. both(ink.spot(44, -78, 8, 14, ink.WHITE, 0.35)))
      .. metal(even "0,18! 62,14! 66,40! 0,50!", BRASS, ink.all(7, function(i) return ink.gem(i * 17 - 68, 31, 4, STEEL) end)) .. metal("M-13 -128H13V-104H-13Z", BRASS) },
    { name = "window", on = "body", at = { 0, -32 }, z = 1, art = metal(oval(0, 0, 46, 38), BRASS) .. solid(oval(0, 0, 36, 29), "#123848", ink.glow(0, 0, 40, GLASS, 0.5)) .. both(ink.gem(16, -2, 10, GLASS) .. line("M4 -16L28 -20", ink.LINE, 5))
      .. line("M-10 16Q0 22 10 16", GLASS, 4) .. line("M-26 -14Q-18 -24 -6 -26", ink.WHITE, 4, 0.7) .. ink.fan(8, at(0, -42, 0, ink.gem(0, 0, 3.5, STEEL)), 0, 315) },
  },
}
