-- The winged serpent that the forest's runes keep in, seen from the front, and its small guardians from the side.

local creatures = require "creatures"
local gear = require "gear"
local ink = require "ink"
local rig = require "rig"
local solid, metal, line, spot, fill = ink.solid, ink.metal, ink.line, ink.spot, ink.fill
local blob, even, oval, at, both = ink.blob, ink.even, ink.oval, ink.at, ink.both
local sway, poses = rig.sway, rig.poses

local snake = {}

local SKIN, BELLY, PLUME, TIP, GEM = "#16b88a", "#ffe9a0", "#ff5a7a", "#ffb52e", "#7af8ff"

-- Coils that lie on one another; the band of each shows its belly.
local function coil(width, height)
  local path = oval(0, 0, width, height)
  return solid(path, SKIN, fill(("M%g %gQ0 %g %g %gV%gH%gZ"):format(-width, height * 0.3, height * 1.2, width, height * 0.3, height * 2, -width), BELLY)
    .. ink.scales(-width, -height, width, height * 0.3, 17, ink.dark(SKIN, 0.8), 0.7)
    .. ink.all(7, function(i) return at((i - 4) * width * 0.25, -height * 0.42 + math.abs(i - 4) * 2, 0, fill("M0 -9L9 0L0 9L-9 0Z", PLUME)) end))
end

local neck = solid(even "0,-150 34,-146 44,-96 40,-40 58,14 84,60! 0,74", SKIN,
  fill(even "0,-150 19,-146 25,-90 23,-36 36,20 52,70! 0,76", BELLY) .. ink.all(14, function(i) return line(("M-60 %gQ0 %g 60 %g"):format(i * 16 - 160, i * 16 - 150, i * 16 - 160), ink.dark(BELLY, 0.6), 2.4, 0.8) end)
  .. both(ink.scales(24, -150, 90, 70, 12, ink.dark(SKIN, 0.8), 0.6)))

local function feather(length, width, colour, eye)
  return solid(ink.tongue(length, width, -4), colour, line(("M0 0V%g"):format(-length * 0.8), ink.dark(colour, 0.6), 2)
    .. (eye and spot(-2, -length * 0.62, width * 0.26, width * 0.4, TIP) .. spot(-2, -length * 0.6, width * 0.15, width * 0.24, SKIN) or ""))
end

-- A hood like a cobra's, rimmed with plumes.
local HOOD = even "0,-84! 46,-76 92,-34 96,20 66,74 30,108 0,118"
local hood = both(ink.all(7, function(i) return at(36 + math.sin(i / 2.4) * 50, i * 21 - 92, i * 17 + 4, feather(74 - i * 3, 26, i % 2 == 0 and PLUME or TIP, true)) end))
  .. solid(HOOD, SKIN, fill(even "0,-84 26,-70 40,10 28,90 0,120", BELLY) .. ink.all(9, function(i) return line(("M-40 %gQ0 %g 40 %g"):format(i * 20 - 80, i * 20 - 72, i * 20 - 80), ink.dark(BELLY, 0.6), 2.2, 0.8) end)
    .. both(ink.scales(38, -80, 100, 100, 13, ink.dark(SKIN, 0.8), 0.6) .. spot(64, 2, 15, 24, ink.dark(SKIN)) .. spot(64, 2, 10, 18, TIP) .. spot(64, 2, 5, 12, PLUME)))

local EYE = "M-13 4L17 -9Q19 8 4 9Q-8 10 -13 4Z"
local eye = ink.glow(2, 0, 26, TIP, 0.8) .. fill(EYE, "#fff2a0") .. ink.within(EYE, spot(4, 1, 9, 10, TIP) .. spot(4, 1, 2.6, 9, ink.LINE)) .. line(EYE, ink.LINE, 2) .. line("M-15 3L20 -12", ink.LINE, 4.4)
local SKULL = even "0,-52 30,-48 60,-28 64,-4 46,14 28,40 14,54 0,57"
local skull = both(at(34, -34, 38, metal(ink.tongue(66, 24, 12), ink.GOLD)) .. at(48, -16, 66, metal(ink.tongue(44, 18, 8), ink.GOLD)))
  .. solid(SKULL, SKIN, ink.scales(-60, -54, 60, -14, 12, ink.dark(SKIN, 0.8), 0.7) .. both(line("M4 -8Q10 20 6 44M40 16Q24 30 14 52", ink.dark(SKIN, 0.7), 2, 0.6)) .. fill(even "0,-10 7,10 5,50 0,56", ink.light(SKIN, 0.35), 0.7))
  .. both(solid(blob "8,-18! 34,-36 62,-30! 46,-16 24,-10", ink.dark(SKIN, 0.35)) .. at(30, -8, 0, eye) .. line("M9 38L15 32", ink.LINE, 3.4))
  .. metal(even "0,-66! 15,-42 11,-20 0,-12!", ink.GOLD) .. ink.gem(0, -36, 8, GEM)
local jaw = fill(even "0,-8 30,-8 24,22 0,28", "#6a1028") .. both(at(17, 4, 180, solid(ink.tongue(32, 10, -3), ink.WHITE)))
  .. line("M0 6V34l-8 14m8 -14l8 14", PLUME, 5) .. solid(even "0,16 22,12 31,-6! 34,12 18,34 0,38", BELLY, both(line("M4 36L14 22", ink.dark(BELLY), 2)))

local crown = ink.fan(5, feather(92, 30, PLUME, true), -50, 50) .. ink.fan(4, feather(62, 24, TIP), -36, 36)

local RAISED = { wingR = -26, wingL = -26 }
local ROAR = merge(RAISED, { head = { turn = 0, y = -14, grow = 0.16 }, jaw = { y = 17 }, hood = { grow = 0.16 }, neck = { stretch = 0.06 } })
local STRIKE = { neck = { stretch = -0.22, grow = 0.1 }, head = { y = 66, grow = 0.5 }, jaw = { y = 20 }, hood = { y = 28, grow = 0.16 }, wingR = 30, wingL = 30 }
local DRAWN_BACK = { neck = { stretch = 0.1 }, head = { y = -16, grow = -0.1 }, hood = { grow = 0.1 }, wingR = -34, wingL = -34 }
local FOLDED = { wingR = 84, wingL = 84 }
local SUNK = { whole = { y = 330, grow = -0.5, fade = 1 } }
local LIMP = { neck = { turn = 28, stretch = -0.2, y = 30 }, head = { turn = 30, y = 10 }, wingR = 62, wingL = 40, hood = { grow = -0.14 }, jaw = { y = 12 } }

snake.figure = rig.figure {
  hit = { -200, -210, 200, 130 },
  motions = {
    swim0 = { seconds = 3, loops = true, sway("neck", 4), sway("head", 6, { phase = 0.2 }), sway("wingR", 13, { pace = 1 }), sway("wingL", 13, { pace = 1 }), sway("neck", 0.03, { channel = "stretch", pace = 2 }),
      sway("coil1", 5, { channel = "x" }), sway("coil2", 6, { channel = "x", phase = 0.3 }), sway("coil3", 6, { channel = "x", phase = 0.6 }) },
    standby0 = { seconds = 2.4, poses { { 0, {} }, { 0.25, DRAWN_BACK }, { 0.42, DRAWN_BACK }, { 0.5, STRIKE }, { 0.64, STRIKE }, { 1, {} } } },
    standby1 = { seconds = 2.4, rig.hold(ROAR, 0.2, 0.8), sway("wingR", 16, { pace = 5 }), sway("wingL", 16, { pace = 5 }) },
    appear0 = { seconds = 2.5, poses { { 0, merge(SUNK, FOLDED) }, { 0.3, merge(FOLDED, { whole = { y = -60 } }) }, { 0.42, { whole = { y = 10 }, wingR = 70, wingL = 70 } }, { 0.56, ROAR }, { 0.84, ROAR }, { 1, {} } } },
    dead0 = { seconds = 2.4, rig.tremble(5), poses { { 0, {} }, { 0.14, ROAR }, { 0.34, { head = -20, neck = -12, wingR = -50, wingL = 20, jaw = { y = 16 } } }, { 0.52, { head = 16, neck = 14, wingR = 30, wingL = -40, jaw = { y = 16 } } }, { 0.76, LIMP }, { 1, merge(LIMP, { whole = { y = 20, fade = 1 } }) } } },
    leave0 = { seconds = 3, poses { { 0, {} }, { 0.3, RAISED }, { 0.45, { wingR = 60, wingL = 60, whole = { y = -40 } } }, { 1, merge(SUNK, FOLDED) } } },
  },
  gear.aura(GEM, 330),
  gear.pair("wing", { on = "neck", at = { 34, -60 }, turn = 4, z = -4, scale = 1.85, art = gear.wing("feathers", "#2a7ae8", PLUME) }),
  { name = "tail", on = "coil3", at = { 150, 4 }, turn = 36, z = -1, sway = { 12 }, art = solid(blob "-34,8 -6,-40 6,-92! 30,-40 26,12", SKIN, ink.scales(-30, -90, 30, 10, 12, ink.dark(SKIN), 0.7)) .. at(6, -84, 6, ink.fan(5, feather(58, 20, PLUME, true), -60, 60)) },
  { name = "coil3", at = { 0, 116 }, z = 1, art = coil(172, 44) },
  { name = "coil2", at = { 0, 74 }, z = 1.5, art = coil(136, 40) },
  { name = "coil1", at = { 0, 36 }, z = 2, art = coil(100, 35) },
  { name = "neck", at = { 0, -4 }, z = 3, art = neck },
  { name = "hood", on = "neck", at = { 0, -134 }, z = 3.5, art = hood, sway = { 0.03, channel = "grow", pace = 2 } },
  { name = "crown", on = "head", at = { 0, -36 }, z = 3.8, art = crown, sway = { 4, pace = 2, phase = 0.3 } },
  { name = "jaw", on = "head", at = { 0, 30 }, z = 3.9, art = jaw },
  { name = "head", on = "neck", at = { 0, -166 }, z = 4, art = skull },
}

-- Its face alone, for emblems.
snake.face = crown .. at(0, 26, 0, jaw) .. skull

-- Each guardian has the colour of its rune.
snake.small = creatures.dragon { skin = "#28c8b0", belly = "#fff2b0", head = "snake", iris = "#ff5a3a", wings = { "feathers", "#5fb0ff", PLUME },
  motions = { appear0 = { seconds = 0.75, poses { { 0, { whole = { grow = -0.85, fade = 1 } } }, { 0.6, { whole = { grow = 0.12 } } }, { 1, {} } } } } }

return snake
