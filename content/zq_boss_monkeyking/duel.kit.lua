-- The two who fight when the great monkey king is caught, and the form in which he awakens.

local gear = require "gear"
local ink = require "ink"
local person = require "person"
local rig = require "rig"

local duel = { KING = 190, FLAME = "#ffb52e", RAGE = "#b04aff" }

-- A blow that is wound up by `from`, and down from `to` on.
local function blow(seconds, from, to, wound, struck)
  return { seconds = seconds, rig.poses { { 0, {} }, { from, wound }, { to, struck }, { 0.75, struck }, { 1, {} } } }
end

local HIGH, LOW = { armR = -112, forearmR = 8, heldR = 126, armL = -46, body = 9, whole = { y = -54 } }, { armR = 48, forearmR = 92, heldR = -206, armL = 20, body = -15, whole = { y = 12, grow = 0.12 } }
local STRUCK = { body = 18, head = 16, armR = -50, armL = -60, whole = { x = -60, turn = -14 } }

local FIGHT = {
  guard = { seconds = 1, loops = true, rig.poses { { 0, { armR = -26, heldR = 20, armL = -18, body = 4 } } }, rig.sway("whole", 6, { channel = "y", pace = 2 }), rig.sway("armR", 8, { pace = 2 }) },
  chop = blow(0.8, 0.35, 0.5, HIGH, LOW),
  thrust = blow(0.8, 0.3, 0.48, { armR = -24, heldR = -60, whole = { x = -40, turn = -8 } }, { armR = -78, heldR = -88, whole = { x = 80, turn = 12, grow = 0.06 } }),
  whirl = { seconds = 1.2, rig.poses { { 0, {} }, { 0.2, { armR = -66 } }, { 0.88, { armR = -66, heldR = 1080, whole = { grow = 0.12 } } }, { 1, { heldR = 1080 } } } },
  reel = { seconds = 1.2, rig.tremble(3), rig.poses { { 0, {} }, { 0.15, STRUCK }, { 0.6, STRUCK }, { 1, {} } } },
  smash = { seconds = 2.4, rig.poses { { 0, {} }, { 0.4, { armR = -112, forearmR = 8, heldR = 126, armL = -60, body = 10, whole = { y = -210, grow = 0.4 } } },
    { 0.52, { armR = 48, forearmR = 92, heldR = -206, body = -15, whole = { y = 14, grow = 0.6 } } }, { 0.82, { armR = 48, forearmR = 92, heldR = -206, body = -15, whole = { y = 14, grow = 0.5 } } }, { 1, {} } } },
}

-- An iron staff in five golden rings, with fire at both its ends.
local function staff()
  local cap = ink.metal(ink.even "0,-26 10,-23! 12,-8! 8,16! 0,19", ink.GOLD, ink.line("M-11 -9H11M-9 7H9", "#9a5a10", 2))
  return ink.glow(0, -148, 46, duel.FLAME) .. ink.glow(0, 112, 40, duel.FLAME) .. ink.cord("M0 -150V112", "#c4202c", 12) .. ink.line("M-2 -140V104", "#ff8a6a", 2.5, 0.8)
    .. ink.all(3, function(i) return ink.metal(ink.oval(0, i * 54 - 124, 9, 5), ink.GOLD) end) .. ink.at(0, -150, 0, cap) .. ink.at(0, 112, 180, cap)
end

local FUR = "#fff2dc"
local tail = { name = "tail", on = "body", at = { 22, 22 }, z = -3, sway = { 14 }, art = ink.cord("M0 0C74 26 44 -66 104 -62C130 -60 124 -34 108 -40", FUR, 11) }

function duel.king()
  return person { dress = "armour", skin = FUR, cloth = "#c4182a", plate = "#e23a2c", trim = "#ffd24a", sash = "#ffb52e", under = "#7a1420", accent = "#ffd24a", bulk = 1.08, right = staff(), badge = ink.jewel(0, -34, 11, "#ff7a1a"),
    head = { face = "monkey", eyes = "glowing", iris = "#ffb000", brows = "stern", mouth = "fangs", hat = "plumes", hatColour = "#ffc533", accent = "#ff3a3a", headSize = 1.05 },
    gear.halo("flames", "#ff8a1a"), gear.cape("#ffb52e", "#a3181e"), gear.flags "#d8202c", gear.cloud "#ffe1a0", gear.aura("#ff8a1a", 210), tail, motions = FIGHT }
end

-- Gold from head to foot, on wings of fire.
function duel.awakened()
  return person { dress = "armour", skin = "#fff6e2", cloth = "#fff2c4", plate = "#ffc533", trim = "#fff6d0", sash = "#ff5a2a", under = "#ffe08a", accent = "#ff3a2a", bulk = 1.12, right = staff(), left = gear.orb "#ff7a1a", badge = ink.jewel(0, -34, 12, "#35c8ff"),
    head = { face = "monkey", eyes = "glowing", iris = "#ff5a1a", brows = "stern", mouth = "fangs", hat = "plumes", hatColour = "#fff0a0", accent = "#ff7a1a", headSize = 1.05 },
    gear.halo("rays", "#ffd24a"), gear.wings("feathers", "#ff8a1a", "#ffd24a"), gear.lotus "#ffc533", gear.aura("#ffd24a", 260), gear.wisps("#ff8a1a", { { -120, -90 }, { 124, -80 }, { -140, 30 }, { 142, 36 } }), motions = FIGHT }
end

function duel.rival()
  return person { dress = "armour", skin = "#6a4658", cloth = "#34204e", plate = "#5a4a92", trim = "#ffb52e", accent = duel.RAGE, bulk = 1.22, right = gear.axe "#d8c8ff",
    head = { face = "bull", eyes = "glowing", iris = "#ff4a3a", horns = "bull", hornColour = "#ffe9c0" },
    gear.cape("#4a1a8a", "#1e0e40"), gear.flags "#7a2ac8", gear.halo("flames", "#8a3ae0"), gear.aura("#7a30e0", 210), motions = FIGHT }
end

return duel
