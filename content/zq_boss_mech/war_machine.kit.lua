-- The war machine of the skies: white and crimson plates, a horned helmet, wings with jets, a shield and a blade of light.

local ink = require "ink"
local rig = require "rig"
local metal, line, fill = ink.metal, ink.line, ink.fill
local blob, even, at, both = ink.blob, ink.even, ink.at, ink.both
local sway, poses = rig.sway, rig.poses

local machine = { FEET = 186 }

local WHITE, RED, DARK, GOLD, LIGHT = "#eef2fb", "#e02a3c", "#3c4260", "#ffc533", "#4af0c8"

local function seams(path) return line(path, ink.dark(WHITE, 0.9), 2.4, 0.7) end

local trunk = metal(even "0,-78! 40,-84 66,-66! 58,-22 34,8! 0,14", WHITE, both(seams "M40 -80L34 -40L54 -24"))
  .. both(metal(blob "6,-70! 44,-72! 50,-44 30,-34! 6,-44!", RED, line("M16 -60H40", ink.dark(RED), 4) .. line("M16 -52H38", ink.dark(RED), 4)))
  .. metal(even "0,-74! 12,-70! 10,-34! 0,-24!", GOLD) .. ink.gem(0, -52, 8, LIGHT) .. metal(even "0,4! 32,0! 36,16 18,30! 0,40!", DARK) .. ink.jewel(0, 14, 8, RED)
local skirt = both(metal(blob "6,0! 40,-6! 60,46 44,58! 18,50!", WHITE, seams "M40 -2L48 48" .. line("M20 44L54 48", RED, 7))) .. metal(even "0,0! 15,-2! 17,44! 0,58!", RED, line("M-14 38L0 50L14 38", GOLD, 4))
local thigh = metal(even "0,-6! 20,-6! 22,34 15,50! 0,52", DARK) .. metal(even "0,-2! 24,0! 22,30! 0,36!", WHITE)
local shin = metal(blob "-18,-12! 18,-12! 30,44! 28,64! -26,64! -26,30!", WHITE, seams "M-20 20H24") .. metal(even "0,-22! 17,-12! 13,10! 0,22!", RED) .. metal(blob "-26,58! 28,58! 50,84 48,92! -30,92!", RED, line("M-26 84H46", ink.dark(RED), 4))
local shoulder = metal(even "0,-40! 34,-34! 52,-2! 42,22! 0,28!", WHITE, seams "M-40 2H40") .. metal(even "0,-40! 24,-37! 20,-18! 0,-10!", RED) .. both(at(34, -20, 30, metal("M-5 0H5V-26L0 -34L-5 -26Z", GOLD)))
local upperArm = metal(even "0,0! 16,4! 16,46 0,52", DARK) .. shoulder
local forearm = metal(even "0,-10! 19,-6! 27,34! 20,50! 0,54!", WHITE, seams "M-22 30H22") .. metal(blob "-20,2! 6,0! 10,28! -24,30!", RED)
local fist = metal(even "0,-12 13,-10 15,8 9,16! 0,18", DARK)

-- Held at the origin, pointing up.
local blade = ink.glow(0, -120, 62, LIGHT, 0.35) .. line("M0 -20V-208", LIGHT, 20, 0.35) .. line("M0 -20V-206", LIGHT, 12, 0.8) .. line("M0 -20V-204", "#ffffff", 5)
  .. metal("M-6 26H6V-18H-6Z", DARK) .. metal("M-16 -24H16L12 -12H-12Z", GOLD)
local shield = metal(even "0,-86! 30,-62! 40,-6! 28,52! 0,92!", RED, both(line("M10 -60L22 -10L12 40", ink.dark(RED), 4))) .. metal(even "0,-62! 13,-40! 11,28! 0,58!", WHITE) .. ink.jewel(0, -14, 9, LIGHT)

local helmet = metal(even "0,-48 30,-42 40,-14! 34,10! 18,24! 0,28", WHITE, both(seams "M22 -40L26 -12")) .. fill("M-28 -14H28L22 4H-22Z", "#161a2c")
  .. both(ink.glow(13, -6, 12, LIGHT, 0.8) .. fill("M4 -9L24 -13L20 0L6 -1Z", LIGHT)) .. metal(even "0,6! 15,8! 11,24! 0,30!", RED, line("M-8 14H8M-6 20H6", ink.dark(RED), 2.4)) .. both(metal("M32 -20H46L44 8H34Z", RED))
  .. both(metal("M4 -38L64 -84L50 -50L12 -24Z", GOLD) .. metal("M4 -30L40 -40L12 -20Z", ink.light(GOLD))) .. metal(even "0,-56! 10,-40! 7,-24! 0,-18!", RED)

machine.face = helmet

local wing = metal(blob "0,-10! 60,-60! 150,-112! 128,-50! 84,-8 30,20!", WHITE, seams "M34 -20L120 -70" .. line("M10 6L74 -18L120 -46", RED, 9)) .. metal(blob "20,6! 90,-14! 134,20! 84,30 30,30!", RED, line("M40 14L112 16", ink.dark(RED), 4))
  .. metal("M6 -14H44V40L36 54H14L6 44Z", DARK) .. metal("M4 40H46L42 56H8Z", GOLD)

local function leg(side)
  return { { name = "leg" .. side, on = "body", at = { 22, 42 }, turn = -9, mirrored = side == "L", z = -1.5, art = thigh, sway = { 2, phase = 0.1 } },
    { name = "shin" .. side, on = "leg" .. side, at = { 2, 54 }, turn = 6, z = -1.2, art = shin, sway = { 3, phase = 0.25 } } }
end
local function arm(side, shoulderTurn, elbow, held)
  return { { name = "arm" .. side, on = "body", at = { 74, -60 }, turn = shoulderTurn, mirrored = side == "L", z = 3, art = upperArm, sway = { 3, phase = 0.1 } },
    { name = "forearm" .. side, on = "arm" .. side, at = { 0, 50 }, turn = elbow, z = 3.5, art = forearm, sway = { 4, phase = 0.25 } },
    { name = "hand" .. side, on = "forearm" .. side, at = { 0, 62 }, z = 4, art = fist }, merge({ name = "held" .. side, on = "hand" .. side }, held) }
end

local RAISED = { armR = -80, forearmR = 40, heldR = 20, body = { turn = 5, stretch = 0.04 }, armL = -10 }
local CUT = { armR = 70, forearmR = -10, heldR = 40, body = { turn = -12 }, armL = 20, whole = { x = -16, y = 8 } }
local GUARD = { armL = -40, forearmL = -50, armR = 10, body = { turn = -5, stretch = -0.04 } }
local CROUCH = { whole = { y = 26 }, body = { stretch = -0.1 }, legL = 26, legR = 26, shinL = -42, shinR = -42, armR = 14, armL = 14, wingL = -20, wingR = -20 }
local BROKEN = { body = { turn = 24, y = 60 }, legL = 50, shinL = -90, legR = 40, shinR = -70, armR = 54, heldR = { turn = 70, fade = 0.8 }, armL = 20, head = 26, wingL = 50, wingR = 40 }

machine.figure = rig.figure {
  hit = { -110, -160, 110, 170 },
  motions = {
    swim0 = { seconds = 2, loops = true, sway("whole", 7, { channel = "y" }), sway("body", 2), sway("head", 3, { phase = 0.3 }), sway("wingL", 5), sway("wingR", 5) },
    standby0 = { seconds = 1.8, poses { { 0, {} }, { 0.3, RAISED }, { 0.44, RAISED }, { 0.58, CUT }, { 0.76, CUT }, { 1, {} } } },
    standby1 = { seconds = 2, poses { { 0, {} }, { 0.2, GUARD }, { 0.75, GUARD }, { 1, {} } } },
    parade = { seconds = 6, loops = true, sway("whole", 7, { channel = "y" }), sway("wingL", 6), sway("wingR", 6),
      poses { { 0, {} }, { 0.1, {} }, { 0.2, RAISED }, { 0.32, RAISED }, { 0.38, CUT }, { 0.48, CUT }, { 0.6, {} }, { 0.7, GUARD }, { 0.88, GUARD }, { 1, {} } } },
    appear0 = { seconds = 2.6, poses { { 0, { whole = { y = -560 }, wingL = 20, wingR = 20 } }, { 0.36, { whole = { y = -60 }, wingL = 20, wingR = 20 } }, { 0.46, CROUCH }, { 0.62, CROUCH }, { 0.76, merge(RAISED, { whole = { y = -10 } }) }, { 0.88, RAISED }, { 1, {} } } },
    dead0 = { seconds = 2.4, rig.tremble(5), poses { { 0, {} }, { 0.2, { armR = -60, armL = -60, head = -16, body = -8 } }, { 0.6, BROKEN }, { 1, merge(BROKEN, { whole = { fade = 0.2 } }) } } },
  },
  { name = "wingL", on = "body", at = { -26, -50 }, mirrored = true, z = -5, art = wing }, { name = "wingR", on = "body", at = { 26, -50 }, z = -5, art = wing },
  leg "L", leg "R",
  { name = "body", art = trunk },
  { name = "skirt", on = "body", at = { 0, 24 }, z = -0.5, art = skirt, sway = { 1.5, phase = 0.2 } },
  { name = "head", on = "body", at = { 0, -102 }, z = 2, art = helmet },
  arm("L", -18, -20, { at = { 0, -18 }, turn = 26, z = 5, art = shield }), arm("R", -26, -60, { at = { 0, 4 }, turn = 66, z = 3.8, art = blade }),
}

return machine
