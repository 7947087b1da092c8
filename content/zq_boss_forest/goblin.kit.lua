-- The goblin of the forest, who rides on a bomb, and who presses its plunger in the end.

local gear = require "gear"
local ink = require "ink"
local person = require "person"
local rig = require "rig"
local solid, metal, line, spot, fill, cord = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.cord
local blob, even, oval, at, both = ink.blob, ink.even, ink.oval, ink.at, ink.both
local poses, sway = rig.poses, rig.sway

local goblin = {}

local SKIN, LEATHER, IRON = "#7cc63a", "#8a4a22", "#4a4a6a"

local goggles = cord("M-46 -40H46", LEATHER, 7) .. both(metal(oval(20, -42, 15), ink.GOLD) .. spot(20, -42, 10, 10, "#7af0ff") .. spot(16, -46, 4, 3, "#ffffff"))
local ears = both(solid(blob "36,-14! 78,-40 112,-36! 84,-10 44,10", SKIN, fill(blob "46,-12! 76,-30 98,-32! 76,-14 48,2", "#ff9a8a")) .. line("M92 -34a7 7 0 1 1 -4 10", ink.GOLD, 3.5))
local nose = solid(even "0,-4 9,2 13,16 6,24 0,25", SKIN) .. both(spot(5, 19, 2.2, 2.6, ink.LINE))
local torch = cord("M0 34V-54", ink.WOOD, 9) .. metal(even "0,-66! 15,-62! 10,-44! 0,-44", IRON) .. at(0, -60, 0, ink.flame(66, 34, "#ff7a1a"))

local function build(more) return person(merge({ dress = "bare", skin = SKIN, lower = "legs", under = LEATHER, cloth = LEATHER, plate = IRON, sash = "#d8322a", accent = "#ffb52e",
  head = { face = "human", eyes = "fierce", iris = "#ffb000", mouth = "fangs", hat = goggles, headSize = 1.3 } }, more)) end

local function features() return { { name = "ears", on = "head", at = { 0, -38 }, z = 3.5, art = ears, sway = { 0.05, channel = "stretch", pace = 4 } }, { name = "nose", on = "head", at = { 0, -40 }, z = 5, art = nose } } end

-- The bomb

local BOMB = metal(oval(0, 0, 98, 94), IRON, spot(-34, -44, 26, 16, "#ffffff", 0.5) .. line("M-96 8Q0 40 96 8", ink.dark(IRON), 5))
  .. at(0, 20, 0, fill(even "0,-34 28,-28 32,0 18,14 16,30! 0,32", ink.BONE) .. both(spot(12, -6, 8, 9, ink.LINE) .. line("M5 18V30", ink.LINE, 3)) .. fill("M0 2L-4 11H4Z", ink.LINE))
  .. both(metal(oval(84, 14, 9), ink.GOLD))
local FUSE = cord("M0 0C26 -16 40 14 70 -10", "#e8c890", 7)

local LIT = { armR = { turn = 70 }, forearmR = 30, body = 14, head = 10 }
local PANIC = { armR = -100, armL = -100, head = { y = -10, grow = 0.1 } }

goblin.figure = rig.figure { build { right = torch,
    motions = {
      swim0 = { seconds = 2, loops = true, sway("whole", 9, { channel = "y", pace = 2 }), sway("whole", 5), sway("armR", 12, { pace = 2 }), sway("armL", 16, { pace = 2, phase = 0.3 }) },
      standby0 = { seconds = 2, poses { { 0, {} }, { 0.2, { whole = { y = -40 }, armR = -60, armL = -60 } }, { 0.4, { whole = { y = 8, stretch = -0.1 } } }, { 0.6, { whole = { y = -40 }, armR = -60, armL = -60 } }, { 0.8, { whole = { y = 8, stretch = -0.1 } } }, { 1, {} } } },
      dead0 = { seconds = 2.4, poses { { 0, {} }, { 0.25, LIT }, { 0.4, LIT }, { 0.5, PANIC }, { 1, merge(PANIC, { bomb = { grow = 0.34 } }) } }, sway("bomb", 0.05, { channel = "stretch", pace = 9 }), sway("body", 5, { pace = 8 }) },
    },
    hit = { -100, -130, 100, 170 } },
  features(),
  { name = "fuse", on = "bomb", at = { 56, -76 }, z = 0, art = FUSE, sway = { 6, pace = 2 } },
  { name = "spark", on = "fuse", at = { 70, -10 }, z = 7, light = true, art = ink.glow(0, 0, 34, "#ffb52e"), sway = { 0.3, channel = "grow", pace = 9 } },
  { name = "bomb", at = { 0, 94 }, z = 2.5, art = BOMB },
}

-- The plunger

local BOX = solid("M-130 -50H130V70H-130Z", "#d8322a", line("M-130 -20H130M-130 40H130", ink.dark "#d8322a", 4)) .. both(metal("M104 -56H138V76H104Z", ink.GOLD))
  .. ink.text(0, 12, 54, "T N T", "#ffe98f")
local HANDLE = metal("M-9 -10H9V90H-9Z", ink.SILVER) .. metal("M-96 -28H96V0H-96Z", ink.GOLD) .. both(solid("M60 -32H104V4H60Z", "#2a2740"))
local RAISED, PRESSED = { plunger = { y = -20 }, body = { y = -20, stretch = 0.06 } }, { plunger = { y = 74 }, body = { y = 40, stretch = -0.12 }, head = { y = 12, grow = 0.16 } }

goblin.trigger = rig.figure { build { motions = { press = { seconds = 1.8, poses { { 0, {} }, { 0.3, RAISED }, { 0.42, RAISED }, { 0.5, PRESSED }, { 0.92, PRESSED }, { 1, PRESSED } }, sway("body", 2, { pace = 6 }) } } },
  features(),
  { name = "armR", on = "body", at = { 44, -46 }, turn = -26, z = 6, art = solid(ink.limb(74, 15, 13, 2), SKIN) .. at(0, 74, 0, solid(blob "-17,-8 0,-16 18,-8 16,14 -14,15", SKIN)) },
  { name = "armL", on = "body", at = { 44, -46 }, turn = -26, mirrored = true, z = 6, art = solid(ink.limb(74, 15, 13, 2), SKIN) .. at(0, 74, 0, solid(blob "-17,-8 0,-16 18,-8 16,14 -14,15", SKIN)) },
  { name = "forearmR", on = "armR", hidden = true }, { name = "forearmL", on = "armL", hidden = true },
  { name = "plunger", at = { 0, 40 }, z = 5, art = HANDLE },
  { name = "box", at = { 0, 140 }, z = 7, art = BOX },
}

return goblin
