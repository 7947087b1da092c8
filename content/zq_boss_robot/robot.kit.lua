-- The factory's robot: a drill, a claw, and a chest with a battery of four cells.

local fx = require "fx"
local ink = require "ink"
local rig = require "rig"
local metal, line, spot, fill, cord = ink.metal, ink.line, ink.spot, ink.fill, ink.cord
local blob, even, oval, at, both = ink.blob, ink.even, ink.oval, ink.at, ink.both
local sway, poses = rig.sway, rig.poses

-- `UNIT` is a step in the world, where the boss stands.
local robot = { FEET = 232, CHEST = { 0, -34 }, UNIT = 0.0163 }

local BLUE, STEEL, DARK, BRASS, EYE = "#2f7ce0", "#aab8cc", "#39435e", "#ffb52e", "#ff5a2a"

local function bolt(x, y, size) return metal(oval(x, y, size or 6), STEEL) end
local function bolts(...) return ink.all({ ... }, function(place) return bolt(place[1], place[2], place[3]) end) end
local function hazard(path) return metal(path, "#ffd22e", ink.all(14, function(i) return fill(("M%g -60l14 0l-40 120l-14 0Z"):format(i * 28 - 190), "#26242e") end)) end
local function piston(x1, y1, x2, y2) return cord(("M%g %gL%g %g"):format(x1, y1, x2, y2), DARK, 17) .. cord(("M%g %gL%g %g"):format(x1, y1, (x1 + x2) / 2, (y1 + y2) / 2), STEEL, 24) end

-- The window of the battery, `size` cells wide.
local window = metal(blob "-84,-34! 84,-34! 92,0 84,34! -84,34! -92,0", BRASS) .. fill("M-74 -25H74V25H-74Z", "#141828") .. line("M-37 -25V25M0 -25V25M37 -25V25", DARK, 5)
function robot.cell(colour) return metal("M-14 -20H14V20H-14Z", colour, line("M-14 -8H14M-14 6H14", ink.dark(colour), 2.5)) .. spot(-5, -12, 4, 4, "#ffffff", 0.8) end

local trunk = metal(even "0,-122! 62,-126! 120,-96! 126,-20 96,48! 44,70! 0,74", BLUE,
    both(line("M60 -124L74 -84H110M96 46L78 14", ink.dark(BLUE), 5) .. line("M18 -120V-84H0", ink.light(BLUE), 3, 0.7)))
  .. at(0, 26, 0, hazard "M-78 -8H78L66 14H-66Z") .. at(robot.CHEST[1], robot.CHEST[2], 0, window) .. both(bolts({ 98, -74 }, { 106, -10 }, { 80, 40 }))
  .. metal(even "0,-126! 44,-124! 36,-92! 0,-84", STEEL, line("M-30 -112H30M-26 -102H26", ink.dark(STEEL), 3))

local hips = metal(even "0,-14! 66,-14! 78,12 40,34! 0,38", DARK) .. ink.jewel(0, 10, 11, EYE)
local thigh = piston(0, 0, 10, 74) .. metal(even "0,-6! 34,-8! 40,34 26,56! 0,60", BLUE, line("M-24 30H24", ink.dark(BLUE), 5)) .. bolt(0, 14, 9)
local shin = metal(blob "-30,-14! 30,-14! 46,52! 58,74! 66,92! -50,92! -44,52!", BLUE, line("M-40 50H44", ink.dark(BLUE), 5)) .. at(0, 84, 0, hazard "M-52 -14H64L70 12H-54Z") .. metal(oval(2, -8, 17), BRASS) .. bolt(2, -8, 7)

local shoulder = metal(even "0,-52 44,-38 58,2! 46,28! 0,34", BLUE, line("M-46 10Q0 26 46 10", ink.dark(BLUE), 5)) .. at(0, -12, 0, hazard "M-44 -8Q0 4 44 -8L48 10Q0 22 -48 10Z") .. both(bolt(34, -26))
local upperArm = piston(0, 6, 0, 88) .. shoulder
local forearm = metal(even "0,-18! 30,-16! 42,18 42,66! 30,84! 0,86", BLUE, line("M-36 20H36M-36 60H36", ink.dark(BLUE), 4)) .. metal(oval(0, -4, 20), BRASS) .. bolt(0, -4, 8) .. ink.gem(0, 40, 10, "#5ff5ff")

local drillCone = metal(even "0,-12! 50,-12! 46,6! 0,104!", STEEL, ink.all(5, function(i) return line(("M-52 %gL52 %g"):format(i * 24 - 24, i * 24 - 2), ink.dark(STEEL, 0.9), 6) end)) .. metal("M-56 -20H56V-2H-56Z", BRASS)
local jaw = metal(blob "-8,-14! 18,-16 52,18 54,62 26,100! 20,92! 32,56 22,28 -8,16!", STEEL, line("M6 2Q38 22 40 62", ink.dark(STEEL), 4)) .. bolt(6, 2, 9)
local wrist = metal(oval(0, 0, 30, 20), BRASS)

local face = metal(even "0,-96 40,-88 66,-54! 70,-8! 52,20! 0,26", BLUE, both(line("M40 -86L32 -60H66", ink.dark(BLUE), 4)))
  .. fill("M-54 -48H54L48 -8H-48Z", "#181320") .. both(metal("M66 -44H84V-8H68Z", STEEL)) .. metal(blob "-38,4! 38,4! 30,22! -30,22!", STEEL, line("M-18 4V22M0 4V22M18 4V22", DARK, 4))
  .. metal("M-10 -98H10V-88H-10Z", BRASS) .. both(hazard "M22 -86L52 -66L58 -56L16 -74Z")
local eyes = both(ink.glow(24, -28, 22, EYE, 0.8) .. fill("M8 -36L44 -40L38 -18L10 -20Z", EYE) .. fill("M14 -32L38 -35L34 -24L15 -24Z", "#fff0a0"))
robot.face = face .. eyes
local antenna = cord("M0 0L4 -34", STEEL, 6) .. ink.glow(4, -40, 22, EYE, 0.7) .. ink.gem(4, -40, 9, EYE)
local chimney = metal("M-17 -92H17L20 20H-20Z", DARK, line("M-17 -60H17M-17 -30H17", ink.light(DARK), 4)) .. metal("M-23 -106H23V-88H-23Z", BRASS)

local function smoke()
  return fx.particles("smoke", "smoke", { blend = "Alpha", startColor = "#5a6080a0", loop = true, rate = 5, direction = 90, spread = 30, speed = { 60, 110 }, life = { 0.9, 1.4 }, size = { 30, 70 },
    rotation = { 0, 360 }, spin = { -60, 60 }, sizeOverLife = { 0.4, 1.3 }, alphaOverLife = { 0, 0.8, 0 } })
end

local function leg(side)
  return { { name = "leg" .. side, on = "hips", at = { 44, 22 }, turn = -8, mirrored = side == "L", z = -1, art = thigh },
    { name = "shin" .. side, on = "leg" .. side, at = { 8, 76 }, turn = 8, z = -0.5, art = shin } }
end
local function arm(side, hand)
  return { { name = "arm" .. side, on = "body", at = { 142, -84 }, turn = -22, mirrored = side == "L", z = 3, art = upperArm, sway = { 3, phase = 0.1 } },
    { name = "forearm" .. side, on = "arm" .. side, at = { 0, 88 }, turn = -16, z = 3.5, art = forearm, sway = { 4, phase = 0.25 } },
    { name = "hand" .. side, on = "forearm" .. side, at = { 0, 92 }, z = 4, art = wrist }, hand }
end

local DRILLING = { armR = -62, forearmR = 30, body = { turn = 5, stretch = 0.04 }, head = { turn = -6 }, armL = 10 }
local GRABBING = { armL = -96, forearmL = -20, jawA = 24, jawB = 24, body = { turn = -4, stretch = 0.05 } }
local SLAMMED = { armL = 30, forearmL = 26, jawA = -12, jawB = -12, body = { turn = -13, stretch = -0.08 }, whole = { y = 18 }, head = -8 }
local SQUATTING = { whole = { y = 26, stretch = -0.08 }, armR = 14, armL = 14, chimneyL = { y = -34 }, chimneyR = { y = -34 } }
local WRECK = { whole = { y = 70 }, body = { turn = 16, y = 34, stretch = -0.06 }, armR = 46, forearmR = 40, armL = 8, forearmL = -70, legL = 46, shinL = -60, legR = 34, shinR = -50, head = { turn = 70, x = 96, y = 44 }, eyes = { show = -1 } }

robot.figure = rig.figure {
  hit = { -120, -210, 120, 250 },
  motions = {
    swim0 = { seconds = 3, loops = true, sway("body", 0.02, { channel = "stretch" }), sway("body", 1.2), sway("head", 5, { phase = 0.3 }), sway("armL", 4, { phase = 0.2 }), sway("antenna", 9, { pace = 4 }) },
    standby0 = { seconds = 2.4, rig.tremble(2), poses { { 0, {} }, { 0.25, DRILLING }, { 0.8, merge(DRILLING, { drill = { stretch = 0.06 } }) }, { 1, {} } },
      function(t, add) add("drill", "x", 3 * math.sin(t * 190)) add("drill", "grow", 0.05 * math.sin(t * 150)) end },
    standby1 = { seconds = 2.2, poses { { 0, {} }, { 0.3, GRABBING }, { 0.42, GRABBING }, { 0.5, SLAMMED }, { 0.74, SLAMMED }, { 1, {} } } },
    standby2 = { seconds = 2, poses { { 0, {} }, { 0.2, { head = { y = -34 } } }, { 0.35, { head = { y = -34, turn = 24 } } }, { 0.55, { head = { y = -34, turn = -24 } } }, { 0.75, { head = { y = -34 } } }, { 1, {} } } },
    standby3 = { seconds = 2.6, poses { { 0, {} }, { 0.25, SQUATTING }, { 0.8, SQUATTING }, { 1, {} } }, rig.tremble(1.5) },
    appear0 = { seconds = 2.5, poses { { 0, merge(SQUATTING, { head = { y = 34, turn = 10 }, eyes = { show = -1 } }) }, { 0.35, merge(SQUATTING, { head = { y = 34 }, eyes = { show = -1 } }) }, { 0.5, { head = { y = -20 }, armL = -40, armR = -40, body = { stretch = 0.06 } } },
      { 0.75, { armL = -40, armR = -40 } }, { 1, {} } } },
    leave0 = { seconds = 2, poses { { 0, {} }, { 0.5, merge(SQUATTING, { head = { y = 34 }, eyes = { show = -1 } }) }, { 1, merge(SQUATTING, { head = { y = 34 }, eyes = { show = -1 } }) } } },
    dead0 = { seconds = 2.5, poses { { 0, {} }, { 0.16, { armL = -70, armR = -60, body = { turn = -8 }, head = { turn = -20, y = -20 } } }, { 0.32, { armL = -40, armR = -80, body = 8, head = { turn = 24, y = -30 } } }, { 0.56, WRECK }, { 1, WRECK } },
      function(t, add) if t < 0.5 then add("whole", "x", 7 * math.sin(t * 160)) end end },
  },
  { name = "hips", at = { 0, 66 }, z = -0.2, art = hips },
  leg "L", leg "R",
  { name = "body", art = trunk },
  { name = "chimneyL", on = "body", at = { -74, -116 }, turn = -10, z = -3, art = chimney, carries = with(smoke(), { at = { 0, 110 } }) },
  { name = "chimneyR", on = "body", at = { 74, -116 }, turn = 10, z = -3, art = chimney, carries = with(smoke(), { at = { 0, 110 } }) },
  { name = "head", on = "body", at = { 0, -130 }, z = 1, art = face },
  { name = "eyes", on = "head", z = 1.2, art = eyes, blinks = true },
  { name = "antenna", on = "head", at = { 0, -96 }, z = 0.9, art = antenna },
  arm("L", { { name = "jawA", on = "handL", at = { 10, 8 }, turn = -6, z = 4.2, art = jaw, sway = { 6, phase = 0.4 } }, { name = "jawB", on = "handL", at = { -10, 8 }, turn = -6, mirrored = true, z = 4.1, art = jaw, sway = { 6, phase = 0.4 } } }),
  arm("R", { name = "drill", on = "handR", at = { 0, 16 }, z = 3.9, art = drillCone }),
  { name = "Bip001", on = "body", loose = true },
}

-- Its pictures and effects lie over those that the halls have on the floor.
function robot.inFront(object)
  local result = copy(object)
  for _, part in ipairs(result.components) do
    if part.type == "SpriteRenderer" or part.type == "ParticleSystem" then part.sortingOrder = (part.sortingOrder or 0) + 5 end
  end
  result.children = each(result.children, robot.inFront)
  return result
end

-- Hangs the cells and the glows of its shoulders on "Bip001", which goes where the chest goes.
function robot.charged(object)
  local function glow(name, x) return node(name) { at = { x, 90, -0.06 }, fx.crackle("#5ff5ff", 90, 60) } end
  local chest = node "Bip001 Pelvis" { node "Bip001 Spine" { node "Bone002_body_" {
    node "eff" { node "eff_ct" { each(4, function(i)
      return node("0" .. i) { at = { 37 * i - 92.5, -robot.CHEST[2], -0.036 },
        component "SpriteRenderer" { atlas = "RobotCells_atlas", sprite = "low", size = { 32, 44 } },
        node "g" { at = { 0, 0, -0.001 }, component "SpriteRenderer" { atlas = "RobotCells_atlas", sprite = "full", size = { 32, 44 } } } }
    end) } },
    node "Point003" { node "Bone034" { glow("eff_y_", 128) }, node "Bone034(mirrored)" { glow("eff_y_mir", -128) } },
  } } }
  local result = copy(object)
  for i, part in ipairs(result.children) do result.children[i] = part.name == "Bip001" and with(part, { chest }) or part end
  return result
end

return robot
