-- The lord of the lava cave: a giant of black rock with fire in its cracks, who stands in his crater up to the waist.

local fx = require "fx"
local heads = require "heads"
local ink = require "ink"
local rig = require "rig"
local solid, metal, line, spot, fill, cord = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.cord
local blob, even, oval, at, both, limb = ink.blob, ink.even, ink.oval, ink.at, ink.both, ink.limb
local sway, poses = rig.sway, rig.poses

local lord = {}

local ROCK, FIRE, EMBER, IRON = "#4a2c38", "#ff8a1a", "#ffd24a", "#7a86a8"

-- Cracks through which the fire shows.
local function cracks(path, width) return line(path, "#ff3a0a", width * 2.4, 0.55) .. line(path, FIRE, width) .. line(path, EMBER, width * 0.4) end
local function shard(x, y, turn, length, colour) return at(x, y, turn, solid(even(("0,%g %g,%g %g,0! 0,%g"):format(-length, length * 0.24, -length * 0.5, length * 0.3, length * 0.12)), colour or ROCK)) end

local trunk = both(shard(96, -92, 34, 62) .. shard(70, -104, 16, 52))
  .. solid(even "0,-104 56,-112 118,-94! 132,-50 104,0! 84,48 0,64", ROCK,
    both(cracks("M18 -96L40 -70L30 -44L58 -24L46 4L66 30M58 -24L96 -40L112 -70M30 -44L8 -30M46 4L20 20", 5)))
local heart = ink.glow(0, -34, 58, FIRE, 0.8) .. metal("M0 -66L24 -34L0 4L-24 -34Z", "#ff4a2a", line("M0 -66V4M-24 -34H24", EMBER, 2.5)) .. spot(-6, -44, 5, 8, "#ffffff", 0.8)
local mouthOfFire = ink.glow(0, 0, 90, "#ff5a1a", 0.5)

local upperArm = solid(limb(84, 42, 34, 6), ROCK, cracks("M-10 8L8 30L-8 52L10 74", 4)) .. both(shard(24, -24, 30, 46)) .. shard(0, -30, 0, 56) .. solid(even "0,-44 44,-26 48,12! 22,24! 0,14", ROCK, cracks("M-30 2L-8 -12L12 2L34 -12", 3.5))
local forearm = solid(limb(86, 34, 42, 8), ROCK, cracks("M8 4L-10 26L10 46L-6 70", 4)) .. both(shard(34, 34, 124, 38))
  .. metal("M-46 50Q0 64 46 50L48 78Q0 94 -48 78Z", IRON, line("M-46 60Q0 74 46 60", ink.dark(IRON), 3)) .. cord("M34 84q20 14 8 34", IRON, 9) .. metal(oval(44, 128, 12, 16), IRON) .. spot(44, 128, 5, 8, ROCK)
local claw = solid(blob "-38,-18 -20,-32 22,-32 40,-14 36,20 14,30 -20,30 -40,18", ROCK, cracks("M-20 -20L-6 0L10 -16L26 0", 3.5))
  .. ink.all(4, function(i) return at(i * 18 - 45, 26, 184 - i * 6, solid(ink.tongue(40, 17, 4), i % 2 == 0 and "#ffb52e" or "#ff8a1a")) end)

local mane = ink.all(7, function(i) return at(0, -30, i * 24 - 96, at(0, -28, 0, ink.flame(74 - math.abs(i - 4) * 6, 40, FIRE))) end)
local beard = ink.all(5, function(i) return at(i * 15 - 45, 38, 200 - i * 7, ink.flame(44 - math.abs(i - 3) * 8, 22, FIRE)) end)
local function splash(x, turn, length) return at(x, 14, turn, solid(ink.tongue(length, 46, 10), "#ff6a12", fill(ink.tongue(length * 0.7, 20, 6), EMBER))) end
local mound = ink.glow(0, 20, 260, "#ff4a0a", 0.8) .. both(splash(150, 40, 84) .. splash(96, 24, 66)) .. solid(even "0,-4 60,-18 118,2 170,-6 226,26 250,50 180,72 0,80", "#f0480a",
  both(line("M10 22q36 -16 66 2t70 6t60 12M24 50q46 -10 86 4t70 0", EMBER, 6, 0.9)))

local function arm(side, shoulder, elbow)
  return {
    { name = "arm" .. side, on = "body", at = { 118, -70 }, turn = shoulder, mirrored = side == "L", z = 2, art = upperArm, sway = { 3, phase = 0.1 } },
    { name = "forearm" .. side, on = "arm" .. side, at = { 0, 82 }, turn = elbow, z = 2.5, art = forearm, sway = { 4, phase = 0.25 } },
    { name = "hand" .. side, on = "forearm" .. side, at = { 0, 106 }, z = 3, art = claw, sway = { 7, phase = 0.4 } },
  }
end

local function head(place)
  return heads.parts { at = place, skin = "#5a3040", face = "demon", eyes = "glowing", iris = "#ffc533", mouth = "fangs", horns = "bull", hornColour = "#2a1a24", hair = at(0, 0, 0, ink.nothing), beard = beard, brows = "stern",
    headSize = 1.4, paint = cracks("M-20 -30L-8 -14M24 -26L12 -12", 2.6) }
end
lord.face = rig.still(rig.figure { { name = "body" }, { name = "mane", on = "body", at = { 0, -30 }, z = -1, scale = 1.3, art = mane }, head { 0, 0 } })

local ROAR = { armR = -86, forearmR = -30, armL = -86, forearmL = -30, head = { turn = 0, grow = 0.16, y = -16 }, body = { stretch = 0.08 }, mane = { grow = 0.4 } }
local SLASH_R = { armR = -100, forearmR = 30, armL = 10, body = 10, head = -6 }
local SLASH_L = { armR = 50, forearmR = 40, armL = -100, forearmL = 30, body = { turn = -12, stretch = -0.05 }, head = 8, whole = { grow = 0.12, y = 20 } }
local SPREAD = { armR = -60, forearmR = 50, armL = -60, forearmL = 50, head = { y = 14, grow = 0.05 }, body = { stretch = -0.05 } }
local SLUMPED = { armR = 30, armL = 24, head = { turn = 16, y = 26 }, body = { turn = 8, stretch = -0.12 }, mane = { grow = -0.5 } }
local SUNK = { body = { y = 150, grow = -0.55 }, whole = { fade = 1 } } -- with the lava that rises around him

lord.figure = rig.figure {
  hit = { -250, -150, 250, 165 },
  motions = {
    swim0 = { seconds = 3, loops = true, sway("body", 0.03, { channel = "stretch" }), sway("body", 1.5), sway("head", 4, { phase = 0.3 }), sway("mane", 0.1, { channel = "grow", pace = 3 }) },
    appear0 = { seconds = 1.5, rig.tremble(4), poses { { 0, merge(SPREAD, SUNK) }, { 0.8, merge(SPREAD, { body = { y = -34, stretch = 0.06 } }) }, { 1, SPREAD } } },
    appear1 = { seconds = 2.6, poses { { 0, SPREAD }, { 0.18, merge(SPREAD, { armR = 20, armL = 20 }) }, { 0.3, ROAR }, { 0.75, ROAR }, { 1, {} } } },
    standby0 = { seconds = 1.8, poses { { 0, {} }, { 0.22, SLASH_R }, { 0.4, SLASH_L }, { 0.55, SLASH_L }, { 0.68, SLASH_R }, { 1, {} } } },
    standby1 = { seconds = 2.4, rig.tremble(1.5), poses { { 0, {} }, { 0.2, { head = { y = -14 }, body = { stretch = 0.08 } } }, { 0.35, SPREAD }, { 0.8, SPREAD }, { 1, {} } } },
    leave0 = { seconds = 2, rig.tremble(2), poses { { 0, {} }, { 0.25, ROAR }, { 0.4, SPREAD }, { 1, merge(SPREAD, SUNK) } } },
    dead0 = { seconds = 4, rig.tremble(4), poses { { 0, {} }, { 0.12, ROAR }, { 0.36, ROAR }, { 0.55, SLUMPED }, { 0.68, SLUMPED }, { 1, merge(SLUMPED, SUNK) } } },
  },
  { name = "aura", at = { 0, -40 }, z = -9, light = true, art = ink.glow(0, 0, 330, "#ff5a1a", 0.6), sway = { 0.08, channel = "grow" } },
  { name = "body", art = mouthOfFire },
  { name = "1090", on = "body", loose = true, art = trunk },
  { name = "1090_baoshi", on = "body", loose = true, z = 1, art = heart },
  { name = "1090_rongyan01", on = "body", loose = true, light = true, at = { -60, -40 }, z = 1, art = ink.glow(0, 0, 90, "#ff6a1a", 0.55) },
  { name = "1090_rongyan02", on = "body", loose = true, light = true, at = { 60, -40 }, z = 1, art = ink.glow(0, 0, 90, "#ff6a1a", 0.55) },
  { name = "mane", on = "body", at = { 0, -126 }, z = 0.5, scale = 1.35, art = mane },
  arm("L", -34, -34), head { 0, -96 }, arm("R", -34, -34),
  { name = "mound", at = { 0, 64 }, z = 8, art = mound, sway = { 0.05, channel = "stretch", pace = 2 }, carries = with(fx.fire("#ff7a1a", 320, 120), { at = { 0, 8 } }) },
}

return lord
