-- Who comes to the auction of the hammer: the twelve bidders by their numbers, and the auctioneer.

local gear = require "gear"
local ink = require "ink"
local person = require "person"
local rig = require "rig"
local solid, metal, line, spot, cord = ink.solid, ink.metal, ink.line, ink.spot, ink.cord
local blob, even, oval, at, both = ink.blob, ink.even, ink.oval, ink.at, ink.both
local poses = rig.poses

local guests = {}

local function beak(colour) return metal(even "0,-2 12,4 9,18 0,40!", colour, line("M-10 12Q0 18 10 12", ink.dark(colour), 2)) end
local function crown(colour) return ink.fan(5, solid(ink.tongue(40, 16, 4), colour), -52, 52) end
local function glove(colour) return solid(oval(0, -6, 22, 24), colour, line("M-14 8Q0 16 14 8", ink.dark(colour), 3)) .. solid(oval(-18, 0, 9, 12), colour) .. solid("M-14 14H14V26H-14Z", ink.WHITE) end

local ELEPHANT = "#8fa0b8"
local trunk = both(solid(blob "34,-30! 62,-44 86,-14 74,24 48,26 36,6!", ELEPHANT, spot(62, -6, 14, 20, "#e8a8b0", 0.6)))
  .. solid(blob "-15,2 15,2 16,34 8,62 22,76! 4,88 -14,74 -16,36", ELEPHANT, line("M-12 24H13M-13 40H12M-11 56H9", ink.dark(ELEPHANT), 2))
  .. both(solid(blob "18,26! 26,24! 40,44 44,58! 26,46", ink.BONE))

local BIDDERS = {
  { cloth = "#3f8a4a", right = gear.staff "#8a4a22", head = { hat = "straw", hatColour = "#e8c46a", hair = "short", eyes = "calm" } },
  { dress = "armour", plate = "#f0b430", cloth = "#b01c28", left = gear.spear(), head = { hat = "helmet", hatColour = "#f0b430", brows = "stern", mouth = "stern" } },
  { dress = "bare", skin = "#e89a3a", cloth = "#c8242e", gear.wings("feathers", "#e0303c", "#ffc533"),
    head = { eyes = "fierce", iris = "#c8242e", mouth = "none", hat = crown "#e0303c", paint = beak "#ffd24a", brows = "stern" } },
  { cloth = "#7a1430", sash = "#ffc533", trim = "#ffd24a", right = gear.sabre(), head = { hat = "official", hatColour = "#2a2740", eyes = "fierce", mouth = "stern", beard = "moustache" } },
  { cloth = "#f7e8f0", sash = "#c8242e", under = "#e0405a", left = gear.fan "#e0405a", gear.tails(7, "#fff4e0", "#f0a0b4"), skin = "#fff0e0",
    head = { face = "fox", eyes = "lovely", iris = "#c8242e", hair = "long", hairColour = "#f4f0ff" } },
  { dress = "bare", skin = "#c98a5a", cloth = "#5a3a2a", right = gear.axe(), head = { hair = "wild", hairColour = "#7a3a1a", beard = "full", brows = "bushy", mouth = "grin" } },
  { cloth = "#4a8a9a", sash = "#2a5a6a", left = gear.gourd(), head = { hat = "scholar", hatColour = "#2a5a6a", beard = "goatee", hairColour = "#8a8a94", eyes = "laughing" } },
  { dress = "bare", skin = "#3a3450", cloth = "#ff8a1a", gear.halo("rays", "#ffb52e"), gear.wings("feathers", "#2a2440", "#5a4a80"),
    head = { eyes = "glowing", iris = "#ffb52e", mouth = "none", brows = "none", hat = crown "#ff8a1a", paint = beak "#ffb52e" } },
  { dress = "armour", plate = "#a82030", cloth = "#2a2740", right = gear.sabre(), head = { hat = "helmet", hatColour = "#a82030", horns = "demon", hornColour = "#ffd24a", eyes = "fierce", mouth = "stern" } },
  { dress = "bare", skin = "#8a5232", cloth = "#2a6ad8", sash = "#ffc533", right = glove "#e0303c", left = glove "#e0303c", head = { hair = "short", brows = "stern", mouth = "grin" } },
  { cloth = "#fff8e0", sash = "#3a7ae0", trim = "#ffd24a", gear.halo("rays", "#ffe98f"), right = gear.orb "#5fc8ff", head = { hat = "crown", beard = "long", hairColour = "#f4f4ff", eyes = "glowing", iris = "#5fc8ff" } },
  { dress = "belly", skin = ELEPHANT, cloth = "#7a3ae0", left = gear.ingot(), head = { face = "plump", eyes = "round", mouth = "none", brows = "none", hat = "circlet", paint = trunk } },
}

-- From the hips up.
guests.SIZE = { 300, 216 }
function guests.bust(number)
  local width, height = table.unpack(guests.SIZE)
  return ink.framed(ink.within(ink.box(width, height, 0), at(0, height / 2 - 30, 0, rig.still(rig.figure { person(BIDDERS[number]) }), 0.95)), width, height)
end
guests.COUNT = #BIDDERS

local gavel = at(0, 0, 0, cord("M0 30V-30", ink.WOOD, 7) .. metal("M-30 -62H30V-30H-30Z", "#b06a34", both(line("M22 -62V-30", ink.GOLD, 5))))
guests.auctioneer = rig.figure {
  person { cloth = "#7a1e5a", sash = "#2a2740", under = "#2a2740", trim = "#ffd24a", accent = "#35d49a", right = gavel, bulk = 1.05,
    head = { face = "plump", eyes = "laughing", beard = "moustache", hat = "official", hatColour = "#7a1e5a", mouth = "grin", brows = "bushy" } },
  motions = {
    idle = { seconds = 2, rig.sway("body", 0.02, { channel = "stretch" }), rig.sway("head", 5), rig.sway("armL", 14, { pace = 2 }), rig.sway("armR", 4, { pace = 2, phase = 0.3 }) },
    jingya = { seconds = 1.4, rig.tremble(2), rig.hold({ whole = { y = -26 }, armL = -90, armR = -40, head = { grow = 0.2, y = -10 }, hair = { y = -16 } }, 0.15, 0.85) },
    strike = { seconds = 1, poses { { 0, { armR = -70, heldR = 40 } }, { 0.3, { armR = -80, heldR = 50, body = 6 } }, { 0.42, { armR = 30, heldR = -110, body = -10, whole = { y = 8 } } }, { 0.7, { armR = 30, heldR = -110, body = -10 } }, { 1, {} } } },
  },
}

return guests
