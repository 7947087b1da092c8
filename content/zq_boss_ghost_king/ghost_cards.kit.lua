-- The emblems of the ghost king's twelve cards, from the least to the most precious. Each three are of one kind.

local art = require "art"
local gear = require "gear"
local heads = require "heads"
local ink = require "ink"
local king = require "ghost_king"
local solid, metal, line, spot, fill, cord, at, both = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.cord, ink.at, ink.both
local even, blob, oval = ink.even, ink.blob, ink.oval

local cards = { SIZE = 96, KINDS = { "#1f9a78", "#2a6fd8", "#8a3ad8", "#f0a01e" } }

local flame = ink.glow(0, 0, 40, king.GHOSTLY, 0.9) .. at(0, 27, 0, ink.flame(72, 50, "#8affd8", -6)) .. both(spot(7, 8, 4, 5.5, ink.LINE)) .. spot(0, 18, 4, 3.5, ink.LINE)

local lantern = line("M0 -40V-28", ink.GOLD, 4) .. solid(oval(0, 2, 27, 24), "#f2f6e0", both(line("M0 -22Q16 2 0 26M14 -18Q34 2 14 22", "#9ab890", 2)) .. ink.text(0, 2, 28, "幽", "#2a5a48"))
  .. metal("M-13 -30H13L16 -21H-16ZM-15 24H15L11 32H-11Z", "#3a6a5a") .. line("M0 32V44M-7 32V40M7 32V40", king.GHOSTLY, 3)

local coin = metal(oval(0, 0, 35), ink.GOLD) .. metal(oval(0, 0, 29), "#e0a63a") .. solid("M-9 -9H9V9H-9Z", "#1f5a48")
  .. ink.text(0, -19, 15, "幽", "#6b3505") .. ink.text(0, 19, 15, "冥", "#6b3505") .. ink.text(-19, 0, 15, "宝", "#6b3505") .. ink.text(19, 0, 15, "通", "#6b3505")

local bell = metal(oval(0, -32, 8), ink.GOLD) .. metal(even "0,-28 13,-24 19,-4 22,14 32,24! 0,28", ink.GOLD, line("M-30 14H30M-18 -8H18", "#a86a10", 3) .. ink.text(0, 4, 16, "魂", "#7a3a08")) .. metal(oval(0, 31, 7), "#b87818")

local charm = at(0, 0, 7, solid("M-21 -38H21V38H-21Z", "#ffd94a", line("M-17 -34H17V34H-17Z", "#d8242e", 2) .. ink.text(0, -15, 28, "敕", "#d8242e") .. ink.text(0, 15, 28, "令", "#d8242e")))

local gourd = at(0, 38, 12, gear.gourd "#ff9a2a", 0.98) .. at(4, 20, 12, ink.text(0, -6, 17, "收", "#7a2a08"))

local horse = both(solid(blob "10,-30! 14,-52 24,-58! 30,-44 26,-28!", "#9a6a4a")) .. solid(even "0,-40 22,-36 29,-14 22,16 24,34 16,47 0,50", "#9a6a4a",
    fill(even "0,-34 7,-30 6,20 0,30", "#fff0da", 0.9) .. fill(even "0,24 30,24 30,54 0,54", "#d8a888") .. both(spot(9, 38, 3.6, 5, ink.LINE)) .. line("M-9 46Q0 42 9 46", ink.LINE, 2))
  .. both(at(17, -6, 0, heads.eyes.fierce "#ff5a4d", 0.8)) .. solid(blob "-10,-50! 2,-58 14,-48 8,-28! 2,-14! -4,-26!", "#2a2038") .. cord("M-25 20Q0 28 25 20", ink.RUBY, 4)

local function headed(spec, scale, y) return at(0, y or 0, 0, king.head(spec), scale) end
local bull = headed({ face = "bull", skin = "#5a6ac8", eyes = "glowing", iris = "#ff5a4d", horns = "bull", hornColour = "#f4ecd4" }, 0.56, 9)
local bones = headed({ face = "skull", skin = ink.BONE, eyes = "glowing", iris = "#c070ff", hat = "crown" }, 0.6, 10)

-- The two officers of the dead: the judge, and the tall one in white.
local judge = headed({ face = "demon", skin = "#e85a48", eyes = "fierce", iris = "#ffd24a", mouth = "stern", beard = "long", hairColour = ink.BLACK, hat = "official", hatColour = "#2a2040" }, 0.47, 1)
local tallHat = solid(even "0,-112! 17,-108! 26,-34! 0,-30", "#fbfbff", ink.all(4, function(i) return ink.text(0, -109 + 17 * i, 17, ({ "一", "见", "生", "财" })[i], "#c21f2a") end))
local tongue = solid(even "0,28! 8,29! 9,62 0,72", "#f0303c", line("M0 32V62", "#a01020", 1.6))
local white = headed({ face = "human", skin = "#e6eef6", eyes = "laughing", brows = "fine", mouth = "grin", hair = "long", hairColour = "#4a4a68", hat = tallHat }, 0.46, 7) .. at(0, 6, 0, tongue, 0.46)

local EMBLEMS = { flame, lantern, coin, bell, charm, gourd, at(0, 4, 0, bull), at(0, 0, 0, horse, 0.8), bones, at(0, 4, 0, king.ownHead, 0.5), judge, white }

-- On a medal in the colour of its kind.
function cards.emblem(i)
  local colour = cards.KINDS[(i - 1) // 3 + 1]
  local rays = ink.fan(12, fill("M0 0L-6 -40H6Z", ink.light(colour, 0.5), 0.3))
  return metal(oval(0, 0, 46), i > 9 and ink.GOLD or "#c9d6e8") .. solid(oval(0, 0, 40), colour, rays .. spot(0, 26, 34, 18, ink.dark(colour), 0.5)) .. EMBLEMS[i]
end

-- By the names under which code asks for them.
function cards.pictures()
  local pictures = {}
  for i in ipairs(EMBLEMS) do
    pictures["ghost_card_" .. i - 1] = art.svg(2 * cards.SIZE, 2 * cards.SIZE, ("<g transform='translate(%d %d) scale(1.72)'>%s</g>"):format(cards.SIZE, cards.SIZE, cards.emblem(i).svg))
  end
  return pictures
end

return cards
