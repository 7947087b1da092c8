-- A figure that stands upright and faces the player: a god, a general, a demon, a beast in clothes. Its waist is at the
-- origin, and it is some 270 steps tall. "R" and "L" are the picture's right and left; a negative turn raises an arm.

local gear = require "gear"
local heads = require "heads"
local ink = require "ink"
local rig = require "rig"
local solid, metal, line, spot, fill, cord = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.cord
local blob, even, oval, at, both, limb = ink.blob, ink.even, ink.oval, ink.at, ink.both, ink.limb
local sway, poses, hold, pair = rig.sway, rig.poses, rig.hold, gear.pair

local CHEST = even "0,-62 24,-60 42,-48 37,-18 33,10! 0,14"

local function belt(c) return solid(even "0,-4 35,-8! 36,10! 0,15", c.sash, line("M-36 -5Q0 2 36 -5M-36 8Q0 16 36 8", c.trim, 2)) .. ink.jewel(0, 5, 7, c.accent) end
local function cloudScroll(x, y, colour) return line(("M%g %gc-9 0 -9 -12 0 -12c2 -9 16 -8 16 1c9 0 8 11 0 11zm5 -5q4 -5 7 0"):format(x, y), colour, 1.6, 0.75) end
local function bareArm(c) return solid(limb(36, 14, 11, 3), c.skin), solid(limb(32, 11, 9, 2), c.skin) .. metal("M-11 18H11L10 31H-10Z", c.trim) end

local function fist(skin) return solid(oval(0, 0, 10.5, 10), skin, line("M-5 3v7M0 4v7M5 3v7", ink.dark(skin, 0.9), 1.2)) end

local function openHand(skin)
  return ink.flesh(blob "-5,-4 5,-4 7,2 10,6! 12,9 9,11 6,8 6,14 5,20 2.4,20 2,15 0.6,21 -2,21 -2.4,15 -4,19.6 -6.4,18.6 -5.6,12 -7,4", skin)
end

local BROAD = { shoulder = { 37, -46 }, elbow = 35, wrist = 41, neck = -58, hand = fist }
local SLENDER = { shoulder = { 24, -48 }, elbow = 32, wrist = 31, neck = -71, hand = openHand }

-- Each gives the trunk, the upper arm and the forearm, in the figure's colours, and perhaps another frame than the broad one.
local DRESSES = {
  robe = function(c)
    local collar = fill("M-18 -64L0 -32L18 -64Z", ink.WHITE) .. fill("M-10 -64L0 -46L10 -64Z", c.skin) .. cord("M-21 -62L4 -26", c.trim, 6) .. cord("M21 -62L-16 -6", c.trim, 6)
    local sleeve = solid(even "0,-12 14,-4 22,18 28,38! 0,42", c.cloth, line("M-28 34Q0 42 28 34", c.trim, 9) .. cloudScroll(-8, 20, c.trim)) .. spot(0, 39, 20, 4, ink.edge(c.cloth))
    return solid(CHEST, c.cloth, collar) .. belt(c), solid(limb(36, 15, 14), c.cloth, line("M-8 26q8 6 16 0", ink.dark(c.cloth), 1.5)), sleeve
  end,
  armour = function(c)
    local plates = both(metal(blob "2,-54! 22,-58 38,-46 33,-26 16,-20 2,-26!", c.plate, line("M4 -26Q20 -16 34 -28", c.trim, 4)))
    local pauldron = at(3, 14, 0, metal(even "0,-14 18,-8 21,10! 0,15", c.plate)) .. metal(even "0,-20 18,-13 25,9! 0,14", c.plate, line("M-25 7Q0 17 25 7", c.trim, 6)) .. ink.gem(0, -3, 4.5, c.accent)
    return solid(CHEST, ink.dark(c.plate, 0.3), ink.scales(-40, -30, 40, 10, 9, ink.edge(c.plate))) .. plates .. ink.jewel(0, -34, 7.5, c.accent) .. belt(c)
        .. solid(even "0,-50 18,-55 29,-63! 0,-66", c.sash),
      solid(limb(36, 13, 12), c.cloth) .. pauldron, solid(limb(30, 11, 9), c.cloth) .. metal(even "0,2! 14,8! 11,31! 0,32", c.plate, line("M-12 29H12", c.trim, 5))
  end,
  bare = function(c)
    local muscles = both(line("M0 -50V-8M0 -30Q16 -22 32 -34M2 -18Q10 -14 16 -18", ink.dark(c.skin, 0.8), 1.8, 0.7))
    return solid(even "0,-62 26,-62 47,-48 39,-20 31,10! 0,14", c.skin, muscles) .. belt(c), bareArm(c)
  end,
  belly = function(c)
    local coat = both(solid(blob "16,-62! 40,-52 54,-10 52,26! 38,18 34,-22", c.cloth, line("M16 -62Q40 -26 38 20", c.trim, 7)))
    return solid(even "0,-62 30,-56 48,-14 42,20 0,32", c.skin, line("M-3 10q3 4 6 0M-26 -30q12 8 22 0M26 -30q-12 8 -22 0", ink.dark(c.skin, 0.8), 1.8)) .. coat,
      solid(limb(36, 16, 15), c.cloth), select(2, bareArm(c))
  end,
  bodice = function(c)
    local top = solid(even "0,-42! 10,-49 21,-46! 20,-30 16,-16! 0,-10", c.cloth, both(line("M20 -46Q10 -50 0 -42", c.trim, 5) .. line("M10 -18Q14 -30 16 -42M4 -16Q5 -28 7 -42", ink.light(c.cloth), 1.4, 0.8))) .. cord("M-15.5 -16.5Q0 -10 15.5 -16.5", c.trim, 2.6)
    local shell = at(0, -39, 0, metal(even "0,-7! 7,-6 8,1 0,6!", c.trim, line("M0 6V-6M0 6L5 -5M0 6L-5 -5", ink.dark(c.trim, 0.9), 1)))
    local sleeve = solid(blob "-11,2 -9,-8 2,-11 11,-6 13,6! 8,3 4,9! 0,5 -5,9! -7,4", c.cloth)
    return ink.flesh(even "0,-80 8,-80! 8,-64 12,-58 28,-53 25,-40 19,-28 16,-12 22,6 0,12", c.skin, spot(0, -68, 10, 6, ink.dark(c.skin, 0.6), 0.5)) .. top .. shell
        .. line("M-13 -60Q0 -50 13 -60", ink.WHITE, 3.4) .. metal(even "0,1! 23,-7! 24,3! 0,13!", c.trim) .. ink.gem(0, 7, 4.5, c.accent),
      ink.flesh(limb(34, 8, 6.5, 0.5), c.skin) .. sleeve, ink.flesh(limb(30, 6.5, 4.8, 0.6), c.skin) .. metal("M-7 21Q0 24 7 21L6.5 28Q0 31 -6.5 28Z", c.trim), SLENDER
  end,
}

-- Each gives the parts below the waist.
local LOWERS = {
  skirt = function(c)
    local marks = fill("M-12 0L-24 110H24L12 0Z", c.under) .. both(line("M12 0L24 104", c.trim, 4) .. line("M28 20Q38 56 42 92", ink.dark(c.cloth), 1.6, 0.7) .. cloudScroll(36, 82, c.trim))
      .. line("M-66 94Q0 112 66 94", c.trim, 9)
    return { { name = "skirt", on = "body", at = { 0, 4 }, z = -1, sway = { 2.5, phase = 0.2 },
               art = both(solid(oval(20, 103, 15, 8), ink.BLACK)) .. solid(even "0,-4 33,-4! 46,44 64,96! 34,102 0,104", c.cloth, marks) },
             { name = "sash", on = "body", at = { 0, 12 }, z = -1, sway = { 6, phase = 0.35 },
               art = solid(even "0,0 9,0! 13,58! 0,70!", c.sash, line("M-13 56L0 67L13 56", c.trim, 4)) .. ink.jewel(0, 36, 4, ink.JADE) } }
  end,
  legs = function(c)
    local leg = solid(limb(50, 18, 13, 5), c.under) .. solid(blob "-13,48! 14,48! 13,76 27,86 25,96! -13,96!", ink.BLACK, line("M-14 94H28", ink.WHITE, 4))
      .. metal(even "0,38! 15,46! 12,74! 0,78", c.plate) .. ink.gem(0, 52, 3.5, c.accent)
    local tasset = solid(blob "4,0! 35,-4! 52,40! 16,50!", c.plate, ink.scales(0, 6, 56, 50, 9, ink.edge(c.plate)) .. line("M16 48L52 38", c.trim, 8))
    return { pair("leg", { on = "body", at = { 18, 12 }, turn = -8, z = -1.5, art = leg }),
             { name = "skirt", on = "body", at = { 0, 6 }, z = -1, sway = { 2, phase = 0.2 }, art = both(tasset) .. solid(even "0,0 13,0! 14,52! 0,66!", c.sash, line("M-14 50L0 63L14 50", c.trim, 5)) } }
  end,
  wisp = function(c)
    local tatters = solid(even "0,-4 34,-4! 52,36 68,76! 48,64! 42,90! 24,70! 14,96! 0,76!", c.cloth, both(line("M14 0L22 70", c.trim, 3.5) .. cloudScroll(30, 52, c.trim)) .. fill("M-12 0L-20 100H20L12 0Z", c.under))
    return { { name = "tail", on = "body", at = { 0, 50 }, z = -1.5, sway = { 12, phase = 0.3 }, art = ink.wash(blob "-46,0! 46,0! 34,50 6,84 30,116! -20,96 -34,52", c.accent) },
             { name = "skirt", on = "body", at = { 0, 4 }, z = -1, sway = { 3, phase = 0.2 }, art = tatters } }
  end,
  fishtail = function(c)
    local fin = solid(blob "0,0! 26,6 52,38! 22,34 2,16!", c.accent, line("M2 4L44 34M2 8L26 32", ink.light(c.accent), 1.4))
    return { { name = "fin", on = "skirt", at = { 30, 100 }, turn = -50, z = -1.5, sway = { 18, phase = 0.35, pace = 2 }, art = both(fin) },
             { name = "skirt", on = "body", at = { 0, 4 }, z = -1, sway = { 7, phase = 0.2, pace = 2 },
               art = solid(blob "-33,-2! 33,-2! 34,36 20,72 38,100! 24,106! -12,86 -36,42", c.under, ink.scales(-40, 10, 44, 106, 11, ink.light(c.under))) } }
  end,
  fluke = function(c)
    local ray = ink.light(c.accent, 0.7)
    local lobe = solid(blob "-2,0! 12,8 30,12 50,32 58,66! 44,56 34,58 32,68! 20,50 6,42 0,20", c.accent, line("M2 4Q32 18 52 52M2 8Q20 28 30 56M0 12Q6 24 8 38", ray, 1.6))
    local frill = solid(blob "0,0! 12,2 26,14 30,30! 18,22 6,18", c.accent, line("M2 4L24 22M2 8L14 18", ray, 1.4))
    local tail = solid(blob "-23,-3! 0,6 23,-3! 27,20 22,46 6,74 -4,98 0,120! -12,122 -24,100 -22,78 -14,58 -24,24", c.under,
      ink.scales(-32, 12, 32, 124, 11, ink.light(c.under, 0.7), 0.6) .. line("M14 4Q22 34 6 66Q-8 92 -6 118", ray, 4, 0.35))
    return { pair("frill", { on = "skirt", at = { 20, 6 }, turn = -20, z = -0.9, art = frill, sway = { 8, phase = 0.3 } }),
             { name = "finR", on = "skirt", at = { -6, 116 }, turn = -70, z = -1.5, art = lobe, sway = { 14, phase = 0.35 } },
             { name = "finL", on = "skirt", at = { -6, 116 }, turn = -40, z = -1.4, art = lobe, mirrored = true, scale = 0.85, sway = { 14, phase = 0.45 } },
             { name = "skirt", on = "body", at = { 0, 6 }, z = -1, sway = { 6, phase = 0.2 }, art = tail } }
  end,
}

-- An arm that holds something is bent outward, and what it holds stands upright.
local function arm(side, upper, fore, frame, skin, held)
  local shoulder, elbow = held and -32 or -28, held and -72 or 38
  return {
    { name = "arm" .. side, on = "body", at = frame.shoulder, turn = shoulder, mirrored = side == "L", z = 2, art = upper, sway = { 3, phase = 0.1 } },
    { name = "forearm" .. side, on = "arm" .. side, at = { 0, frame.elbow }, turn = elbow, z = 1.5, art = fore, sway = { 4, phase = 0.25 } },
    held and { name = "held" .. side, on = "hand" .. side, turn = 10 - shoulder - elbow, z = 5, art = held } or false,
    { name = "hand" .. side, on = "forearm" .. side, at = { 0, frame.wrist }, z = 5, art = (held and fist or frame.hand)(skin) },
  }
end

local RAISED = { armR = -78, forearmR = 30, heldR = 44, armL = -78, forearmL = 30, heldL = 44 }
local BREATH = sway("body", 0.018, { channel = "stretch" })

local function motionsOf(walks)
  local moving = walks and { sway("legR", 7, { channel = "y", pace = 2 }), sway("legL", -7, { channel = "y", pace = 2 }), sway("whole", 3, { channel = "y", pace = 4 }), sway("body", 2.5, { pace = 2 }) }
    or { sway("whole", 7, { channel = "y" }) }
  local wound, struck = { armR = -100, forearmR = 10, heldR = 120, body = 9, head = 5, whole = { y = -16 } }, { armR = 46, forearmR = 96, heldR = -220, armL = -30, body = -12, whole = { y = 12, grow = 0.1 } }
  return {
    swim0 = { seconds = 2, loops = true, BREATH, table.unpack(moving) },
    standby0 = { seconds = 2.5, BREATH, poses { { 0, {} }, { 0.2, { armR = -60, heldR = 70, head = -6 } }, { 0.4, { armR = 10, forearmR = -10, heldR = 50, head = 6 } },
      { 0.6, { armR = -60, heldR = 70, head = -6 } }, { 0.8, { armR = 10, forearmR = -10, heldR = 50, head = 4 } }, { 1, {} } } },
    strike = { seconds = 1, poses { { 0, {} }, { 0.35, wound }, { 0.5, struck }, { 0.7, struck }, { 1, {} } } },
    cast = { seconds = 2, BREATH, hold(merge(RAISED, { whole = { y = -22, grow = 0.08 }, aura = { grow = 0.4 }, halo = { grow = 0.2 } })) },
    cheer = { seconds = 1, loops = true, poses { { 0, RAISED } }, sway("whole", 12, { channel = "y", pace = 2 }), sway("armR", 14, { pace = 2 }), sway("armL", 14, { pace = 2 }) },
    dead0 = { seconds = 1.5, rig.tremble(5), poses { { 0, {} }, { 0.15, merge(RAISED, { head = 10 }) } } },
  }
end

-- docs/figures.md lists what `spec` may say. Its numbered items are further parts.
return function(spec)
  local colours = { skin = spec.skin or ink.SKIN, cloth = spec.cloth or ink.RUBY, trim = spec.trim or ink.GOLD, accent = spec.accent or ink.RUBY }
  colours.plate, colours.sash, colours.under = spec.plate or ink.GOLD, spec.sash or ink.dark(colours.cloth, 0.7), spec.under or ink.light(colours.cloth, 0.6)
  local dress = spec.dress or "robe"
  local lower = spec.lower or (dress == "robe" and "skirt" or "legs")
  local trunk, upper, fore, frame = DRESSES[dress](colours)
  frame = frame or BROAD
  local person = rig.figure {
    hit = { -100, -180, 100, 130 }, motions = motionsOf(lower == "legs"),
    { name = "body", art = trunk .. spec.badge, scale = spec.bulk },
    LOWERS[lower](colours),
    arm("R", upper, fore, frame, colours.skin, spec.right),
    arm("L", upper, fore, frame, colours.skin, spec.left),
    heads.parts(merge(spec.head, { at = { 0, frame.neck }, skin = colours.skin, accent = (spec.head or {}).accent or colours.accent })),
  }
  return rig.figure { person, itemsOf(spec), motions = spec.motions, hit = spec.hit }
end
