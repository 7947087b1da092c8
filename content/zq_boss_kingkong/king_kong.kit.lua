-- The ape that swallows the sky, and its hammer.

local gear = require "gear"
local heads = require "heads"
local ink = require "ink"
local rig = require "rig"
local solid, metal, line, spot, fill, cord = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.cord
local blob, even, oval, at, both, limb = ink.blob, ink.even, ink.oval, ink.at, ink.both, ink.limb
local sway, poses = rig.sway, rig.poses

local kong = {}

local FUR, SKIN, STRAP, RUNE, RAGE = "#7a4a34", "#d8a68a", "#c8242e", "#5ff5d8", "#ff6a1a"
local HEAD_SCALE = 1.42

-- The hammer, with the grip at the origin. `colours` are those of its stone, its bands and its runes.
function kong.hammer(stone, bands, runes)
  local face = even "0,-232! 66,-232! 80,-216! 80,-142! 66,-126! 0,-126!"
  local cracks = line("M-40 -226L-30 -196L-46 -176M34 -130L26 -158L44 -170", ink.edge(stone), 2, 0.7)
  local glyph = line("M0 -206V-152M-14 -196L0 -206L14 -196M-18 -172H18M-12 -158H12", runes, 5) .. ink.glow(0, -179, 46, runes, 0.55)
  return cord("M0 -140V112", ink.WOOD, 15) .. cord("M-7 20L7 34M-7 40L7 54M-7 60L7 74", STRAP, 4) .. metal(oval(0, 114, 14), bands)
    .. metal(face, stone, cracks) .. both(metal("M52 -238H68V-120H52Z", bands) .. solid(blob "80,-200! 112,-179! 80,-158!", bands)) .. glyph
    .. metal(even "0,-132! 20,-132! 15,-108! 0,-104", bands)
end

local TRUNK = even "0,-98 44,-112 96,-98 118,-58 96,-4 74,42 0,52"
local ARMOUR = even "0,-66! 40,-84 84,-74! 78,-26 40,6 0,16!"
local BELT = "M-92 -92L-62 -100L74 30L52 44Z"

local function shaggy(x, y, turn, length, colour) return at(x, y, turn, solid(ink.tongue(length, length * 0.62, 5), colour)) end

local trunk = both(shaggy(108, -30, 150, 52, FUR) .. shaggy(88, 14, 158, 48, FUR))
  .. solid(TRUNK, FUR, both(line("M96 -60q-16 12 -34 10M88 -16q-14 8 -26 6", ink.dark(FUR, 0.8), 3, 0.6)))
  .. solid(even "0,-4 40,-8 52,22 30,46 0,50", SKIN, line("M0 0V46M-30 18Q0 28 30 18M-26 34Q0 42 26 34", ink.dark(SKIN, 0.7), 2.4, 0.7))
  .. metal(ARMOUR, ink.GOLD, both(line("M8 -54Q44 -70 74 -62M10 6Q44 -6 70 -30", ink.dark(ink.GOLD, 0.8), 3) .. spot(66, -46, 6, 6, ink.dark(ink.GOLD))))
  .. solid(BELT, STRAP, line("M-76 -96L64 37", ink.GOLD, 5)) .. ink.jewel(0, -30, 15, RUNE)

local pauldron = metal(even "0,-40 30,-30 46,2 40,24! 0,32", ink.GOLD, line("M-40 20Q0 34 40 20M-44 4Q0 18 44 4", ink.dark(ink.GOLD, 0.8), 3.5))
  .. both(at(24, -28, 24, solid(ink.tongue(34, 18), ink.BONE))) .. at(0, -36, 0, solid(ink.tongue(40, 20), ink.BONE)) .. ink.gem(0, -6, 8, STRAP)
local upperArm = solid(limb(74, 36, 32, 5), FUR) .. pauldron
local forearm = shaggy(30, 42, 148, 40, FUR) .. shaggy(-30, 42, 212, 40, FUR) .. solid(limb(76, 33, 36, 6), FUR) .. metal("M-38 46Q0 58 38 46L40 78Q0 92 -40 78Z", ink.GOLD, line("M-40 62Q0 76 40 62", STRAP, 9))
local fist = solid(blob "-34,-14 -20,-28 20,-28 36,-12 34,20 14,32 -18,32 -36,18", SKIN, line("M-18 30v-20M0 32v-22M18 30v-20", ink.dark(SKIN, 0.9), 3))
local leg = solid(limb(88, 48, 40, 5), FUR) .. solid(blob "-46,84! 44,84! 66,116 62,134! -48,134!", SKIN, line("M16 132v-16M34 132v-16M50 132v-14", ink.dark(SKIN, 0.9), 3))
  .. metal("M-42 54Q0 68 42 54L40 80Q0 94 -40 80Z", ink.GOLD)
local kilt = both(solid(blob "2,0! 70,-10! 84,52 66,86! 44,66! 30,92! 4,78!", STRAP, line("M18 20L30 80M44 12L62 70", ink.dark(STRAP), 3)))
  .. metal(even "0,-14 76,-20! 78,2! 0,14", ink.GOLD) .. metal(even "0,-20 30,-10 26,22 0,34!", ink.GOLD) .. ink.jewel(0, 2, 10, RUNE)

local crest = both(metal(blob "10,-44! 40,-50 66,-86! 62,-52 44,-26 16,-32!", ink.GOLD)) .. metal(even "0,-96! 14,-58 22,-40! 0,-32", ink.GOLD) .. ink.jewel(0, -46, 7, STRAP)

local function head(place) return heads.parts { at = place, skin = FUR, face = "ape", eyes = "fierce", iris = "#ffb000", hat = crest, headSize = HEAD_SCALE } end
kong.face = rig.still(rig.figure { { name = "body" }, head { 0, 0 } })

local function arm(side, shoulder, elbow)
  return {
    { name = "arm" .. side, on = "body", at = { 104, -78 }, turn = shoulder, mirrored = side == "L", z = 3, art = upperArm, sway = { 2.5, phase = 0.1 } },
    { name = "forearm" .. side, on = "arm" .. side, at = { 0, 72 }, turn = elbow, z = 3.5, art = forearm, sway = { 3, phase = 0.25 } },
    { name = "hand" .. side, on = "forearm" .. side, at = { 0, 92 }, z = 6, art = fist },
  }
end

local SHOULDER, ELBOW = -44, -112
local HAMMER = { on = "handR", turn = 16 - SHOULDER - ELBOW, loose = true }

-- What glows once it has been hit.
local function ember(name, on, path, more)
  return merge({ name = name, on = on, loose = true, light = true, hidden = false, z = 7, art = fill(path, RAGE, 0.2) .. line(path, "#ffb04a", 3, 0.5) }, more)
end

local ROAR = { head = { turn = -4, grow = 0.14, y = -10 }, body = { stretch = 0.05 }, armL = -70, forearmL = -60 }
local LIFTED = { armR = -70, forearmR = 60, ["790_weapon"] = 10, body = { turn = 6, stretch = 0.06 }, armL = -40, whole = { y = -26 }, head = -6 }
local SLAMMED = { armR = 64, forearmR = 90, ["790_weapon"] = -46, body = { turn = -16, stretch = -0.12 }, armL = 16, whole = { y = 34 }, head = { turn = -8, y = 10 } }
local WOUND_UP = { armR = -30, forearmR = 40, ["790_weapon"] = 62, body = 12, armL = -30, whole = { x = 20 } }
local SWEPT = { armR = 96, forearmR = 60, ["790_weapon"] = -210, body = -18, armL = -50, whole = { x = -46, y = 12 }, head = 8 }
local KNEELING = { armR = 50, forearmR = 84, ["790_weapon"] = -120, body = { turn = 10, stretch = -0.06 }, armL = -26, forearmL = -40, head = 14, whole = { y = 24 } }
local FALLEN = { armR = 60, forearmR = 90, ["790_weapon"] = { turn = -140, x = 60, y = -30 }, body = { turn = 26, stretch = -0.1 }, armL = -60, forearmL = -20, head = { turn = 34, y = 16 }, whole = { y = 46, x = -30 } }

local function drums(from) -- fists on the chest
  return { { from, ROAR }, { from + 0.06, merge(ROAR, { armL = 30, forearmL = -96 }) }, { from + 0.12, ROAR }, { from + 0.18, merge(ROAR, { armL = 30, forearmL = -96 }) }, { from + 0.24, ROAR } }
end

kong.figure = rig.figure {
  hit = { -150, -190, 150, 120 },
  motions = {
    swim0 = { seconds = 3, loops = true, sway("body", 0.03, { channel = "stretch" }), sway("body", 1.6), sway("head", 4, { phase = 0.3 }), sway("armL", 5, { phase = 0.2 }), sway("790_weapon", 4, { phase = 0.1 }) },
    standby0 = { seconds = 2, poses { { 0, {} }, { 0.3, LIFTED }, { 0.42, LIFTED }, { 0.5, SLAMMED }, { 0.72, SLAMMED }, { 1, {} } } },
    standby1 = { seconds = 2, poses { { 0, {} }, { 0.28, WOUND_UP }, { 0.4, WOUND_UP }, { 0.54, SWEPT }, { 0.74, SWEPT }, { 1, {} } } },
    appear0 = { seconds = 3.5, poses(merge({ { 0, { whole = { y = -620 } } }, { 0.14, { whole = { y = -20 } } }, { 0.17, merge(SLAMMED, { whole = { y = 60, stretch = -0.16 } }) }, { 0.34, SLAMMED } }, drums(0.46), { { 0.84, ROAR }, { 1, {} } })) },
    leave0 = { seconds = 2, poses { { 0, {} }, { 0.4, merge(SLAMMED, { whole = { y = 70, stretch = -0.14 } }) }, { 0.5, { whole = { y = 60 } } }, { 0.85, merge(LIFTED, { whole = { y = -760 } }) }, { 1, { whole = { y = -760 } } } } },
    dead0 = { seconds = 3, poses { { 0, {} }, { 0.12, merge(ROAR, { armR = -20, body = -8 }) }, { 0.36, KNEELING }, { 0.46, KNEELING }, { 0.56, FALLEN }, { 1, FALLEN } } },
  },
  gear.aura("#ff8a2a", 300),
  gear.pair("leg", { on = "whole", at = { 58, 44 }, turn = -6, z = -2, art = leg }),
  { name = "body", art = trunk },
  { name = "kilt", on = "body", at = { 0, 44 }, z = 0.5, art = kilt, sway = { 2, phase = 0.3 } },
  arm("L", -16, -24),
  head { 0, -84 },
  arm("R", SHOULDER, ELBOW),
  merge({ name = "790_weapon", z = 5, art = kong.hammer("#8a8fb0", ink.GOLD, RUNE) }, HAMMER),
  ember("790_2", "body", TRUNK), ember("790_armor_2", "body", ARMOUR), ember("790_strap_2", "body", BELT),
  ember("790_weapon_2", "790_weapon", even "0,-232! 66,-232! 80,-216! 80,-142! 66,-126! 0,-126!"),
}

return kong
