-- The king of the underworld, who hovers among ghost lights with a hand of cards, and deals them at his table.

local gear = require "gear"
local heads = require "heads"
local ink = require "ink"
local person = require "person"
local rig = require "rig"

local king = { GHOSTLY = "#3cf0b0", NIGHT = "#2a2450" }

king.skull = ink.solid(ink.even "0,-8 8,-2 5,8! 0,9", ink.BONE, ink.both(ink.spot(3.4, 0, 2.3, 2.8, ink.LINE)))
local necklace = ink.all(5, function(i) return ink.at((i - 3) * 15, -26 - (i - 3) ^ 2 * 4.5, (3 - i) * 16, king.skull) end)

local FACE = { face = "demon", eyes = "glowing", iris = "#ffd24a", hair = "wild", hairColour = "#e0283c", beard = "full", hat = "emperor", hatColour = king.NIGHT }
local DRAWN, DEALT = { armR = -96, forearmR = -20, heldR = 96, body = 5, head = -5 }, { armR = 18, forearmR = 66, heldR = -40, body = -7, head = 6, whole = { grow = 0.03 } }

king.figure = person { skin = "#58b8a0", cloth = king.NIGHT, sash = "#c21f4a", under = "#7a1440", accent = king.GHOSTLY, lower = "wisp", bulk = 1.08,
  right = gear.cards "#7a1440", left = gear.sabre "#9af0d8", badge = necklace, head = FACE,
  motions = {
    appear0 = { seconds = 2, rig.poses { { 0, { whole = { fade = 1, y = 140, stretch = 0.6, grow = -0.5 } } }, { 0.6, { whole = { y = -18, grow = 0.1 }, armR = -60, armL = -60 } }, { 1, {} } } },
    deal = { seconds = 3.2, loops = true, rig.sway("whole", 6, { channel = "y" }), rig.poses { { 0, {} }, { 0.2, DRAWN }, { 0.3, DEALT }, { 0.42, DRAWN }, { 0.52, DEALT }, { 0.75, {} }, { 1, {} } } },
  },
  gear.cape("#1c1638", "#a0183c"), gear.halo("flames", "#20d0a0"), gear.aura "#10a080", gear.wisps(king.GHOSTLY, { { -150, -70 }, { 152, -96 }, { -120, 84 }, { 126, 70 } }),
}

-- A head by itself, about its middle.
function king.head(spec)
  local front, back = table.unpack(heads.parts(merge(spec, { at = { 0, 0 } })))
  return (back and back.art or ink.nothing) .. ink.at(0, 38, 0, front.art)
end
king.ownHead = king.head(merge(FACE, { skin = "#58b8a0", accent = king.GHOSTLY }))

return king
