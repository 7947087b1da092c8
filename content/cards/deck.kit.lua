-- The playing cards of Dou Dizhu and Hold'em. A table composes a card from the sprites of `Deck.atlas`, at the `places`
-- below; `deck.face` and `deck.back` draw whole cards into other pictures. Each drawing has its top left at the origin.

local art = require "art"
local draw = require "fish_art"
local tile = require "tile_art"
local at, inked, join = tile.at, tile.inked, tile.join
local shape, line, spot = draw.shape, draw.line, draw.spot

local deck = {}

deck.SIZE = { 128, 172 }
deck.RANK_SIZE = { 44, 50 }
deck.COURT_SIZE = { 84, 108 }
deck.JOKER_SIZE = { 92, 124 }
deck.JOKER_WORD_SIZE = { 26, 124 }
deck.SMALL_SIZE = { 52, 70 }

-- From the middle of a card, y upward. The left 50 units of a card are enough to tell it.
deck.places = {
  rank = { at = { -35, 54 }, size = deck.RANK_SIZE },
  smallSuit = { at = { -37, 13 }, size = { 32, 32 } },
  largeSuit = { at = { 17, -38 }, size = { 76, 76 } },
  court = { at = { 19, -27 }, size = deck.COURT_SIZE },
  joker = { at = { 12, -14 }, size = deck.JOKER_SIZE },
  jokerWord = { at = { -44, 16 }, size = deck.JOKER_WORD_SIZE },
  landlord = { at = { 30, 54 }, size = { 60, 60 } },
}

local WIDTH, HEIGHT = table.unpack(deck.SIZE)
local INK = "#1d2440"
local SKIN = "#ffdcb4"
deck.colours = { [0] = INK, [1] = "#d81f34" } -- of the even and the odd suits

-- Suits, on a grid of 64: spades, hearts, clubs, diamonds.
local SUITS = {
  [0] = "M32 2C24 15 4 25 4 39C4 52 21 55 29 45C28 53 25 58 20 62H44C39 58 36 53 35 45C43 55 60 52 60 39C60 25 40 15 32 2Z",
  "M32 61C25 48 3 37 3 20C3 3 26 0 32 17C38 0 61 3 61 20C61 37 39 48 32 61Z",
  "M32 2C19 2 14 16 23 27C12 21 2 28 2 38C2 53 22 55 29 43C29 52 26 58 20 62H44C38 58 35 52 35 43C42 55 62 53 62 38C62 28 52 21 41 27C50 16 45 2 32 2Z",
  "M32 1Q43 19 57 32Q43 45 32 63Q21 45 7 32Q21 19 32 1Z",
}
local SUIT_SHADES = { [0] = { "#4a5680", INK, "#0e1226" }, [1] = { "#ff6a62", "#e0233a", "#b01028" } }

function deck.suit(suit)
  local id = "suit" .. suit % 2
  return art.down(id, SUIT_SHADES[suit % 2]) .. shape(SUITS[suit], "url(#" .. id .. ")")
end

-- Ranks as strokes, so that they look the same whatever fonts a machine has. 0 is the ace, 12 the king.
local RANKS = {
  [0] = "M8 44L22 6L36 44M13 33H31",
  "M11 15Q12 6 22 6Q33 6 33 16Q33 22 25 29L11 44H34",
  "M11 6H32L20 21Q34 21 34 32Q34 44 21 44Q13 44 10 39",
  "M28 44V6L8 33H37",
  "M32 6H14L12 24Q16 20 22 20Q34 20 34 32Q34 44 21 44Q13 44 10 39",
  "M31 9Q27 6 23 6Q10 6 10 28Q10 44 22 44Q34 44 34 32Q34 21 23 21Q13 21 10 30",
  "M10 6H34Q22 24 19 44",
  "M22 23Q12 22 12 14Q12 6 22 6Q32 6 32 14Q32 22 22 23Q10 24 10 34Q10 44 22 44Q34 44 34 34Q34 24 22 23",
  "M13 41Q17 44 21 44Q34 44 34 22Q34 6 22 6Q10 6 10 18Q10 29 21 29Q31 29 34 20",
  "M4 11L9 6V44M29.5 6Q19 6 19 25Q19 44 29.5 44Q40 44 40 25Q40 6 29.5 6",
  "M20 6H35M29 6V33Q29 44 19 44Q10 44 9 35",
  "M22 6Q8 6 8 24Q8 42 22 42Q36 42 36 24Q36 6 22 6M23 32L37 45",
  "M11 6V44M33 6L11 29M20 21L35 44",
}

function deck.rank(rank, colour) return line(RANKS[rank], colour, 6.5) end

-- The letters of "JOKER", one below the other.
local LETTERS = { "M15 0V12Q15 17 9 17Q4 17 3 13", "M9 0Q2 0 2 8.5Q2 17 9 17Q16 17 16 8.5Q16 0 9 0", "M3 0V17M15 0L3 11M7 8L16 17",
                  "M15 0H3V17H15M3 8H13", "M3 17V0H10Q15 0 15 5Q15 10 10 10H3M9 10L16 17" }

function deck.jokerWord(colour)
  return join(LETTERS, function(letter, i) return at(4, 24 * i - 19, 1, line(letter, colour, 4.2)) end)
end

local function box(inset, attributes) return art.box(WIDTH, HEIGHT, inset, 13, attributes) end

local function blank(width, height, radius, top, bottom)
  return art.down("paper", { top or "#ffffff", bottom or "#f3eee0" })
    .. at(0, 1, 1, art.box(width, height, 1, radius, 'fill="#000" opacity="0.35"'))
    .. art.box(width, height - 1, 1.5, radius, 'fill="url(#paper)" stroke="#8b93a8" stroke-width="1.2"')
end

function deck.blank() return blank(WIDTH, HEIGHT, 13) end
function deck.smallBlank() return blank(deck.SMALL_SIZE[1], deck.SMALL_SIZE[2], 8) end
-- The outline of a card in one colour, for what is laid over it.
function deck.cover(attributes) return box(2, attributes) end

local function eyes(x, y, apart, lashes)
  return join({ -1, 1 }, function(side)
    local middle = x + side * apart
    return spot(middle, y, 2.3, 3, INK) .. spot(middle - 0.7, y - 1, 0.9, 0.9, "#fff")
      .. line(("M%g %gq3.5 -2.5 7 0"):format(middle - 3.5, y - (lashes and 2.4 or 6)), INK, lashes and 1.4 or 1.6)
      .. spot(middle + side * 3, y + 7, 3.4, 2.2, "#ff8a7a", 0.55)
  end)
end

local function gold(path) return inked(path, "url(#gold)", palette.bronze, 1.3) end
local function jewel(x, y, radius, colour)
  return ('<circle cx="%g" cy="%g" r="%g" fill="%s" stroke="%s"/>'):format(x, y, radius, colour, palette.bronze)
    .. spot(x - radius / 3, y - radius / 3, radius / 3, radius / 3, "#fff", 0.8)
end
local function cloth(path, colour) return inked(path, colour, INK, 1.4) end
local head = cloth("M37 62V78H51V62Z", "#f0bf92") .. cloth("M27 44Q27 26 44 26Q61 26 61 44Q61 68 44 69Q27 68 27 44Z", SKIN)

-- The court of the sea: a young captain, a mermaid queen, and the king with his trident.
local COURT = {
  [10] = { sky = { "#dff7e6", "#8fdcb8" }, figure =
    cloth("M4 110Q6 82 34 75H54Q80 82 84 110Z", "#1f8f6a") .. cloth("M34 74L44 108L54 74Z", "#fff")
    .. cloth("M37 76L44 81L51 76L49 90L44 85L39 90Z", palette.coral)
    .. gold("M8 92Q14 78 30 77L32 84Q20 86 14 96Z") .. gold("M80 92Q74 78 58 77L56 84Q68 86 74 96Z")
    .. jewel(34, 98, 2.2, palette.gold) .. jewel(54, 98, 2.2, palette.gold)
    .. cloth("M22 40Q18 60 26 66H62Q70 60 66 40Z", "#a8581c") .. head .. eyes(44, 48, 7.5)
    .. line("M38 59Q44 65 51 58", "#a8402c", 1.8)
    .. cloth("M26 44Q24 30 44 28Q64 30 62 44Q56 42 52 35Q42 43 26 44Z", "#a8581c")
    .. cloth("M54 20Q60 2 80 5Q74 10 76 14Q68 16 68 21Q60 22 58 27Z", palette.coral)
    .. cloth("M10 33Q22 30 27 19Q44 4 61 19Q66 30 78 33Q62 41 44 32Q26 41 10 33Z", "#17604c")
    .. line("M13 33Q27 38 44 30Q61 38 75 33", palette.gold, 2.4) .. gold(art.starPath(44, 21, 6, 2.8, 5)) },
  [11] = { sky = { "#ffe8ee", "#ffadc4" }, figure =
    cloth("M44 19Q18 19 18 46Q18 58 10 68Q2 82 12 92Q8 102 16 110H72Q80 102 76 92Q86 82 78 68Q70 58 70 46Q70 19 44 19Z", "#e8502e")
    .. line("M20 62Q10 78 19 90M68 62Q78 78 69 90", "#ff9a5c", 2)
    .. cloth("M17 110Q17 82 37 76H51Q71 82 71 110Z", SKIN) .. cloth("M17 110Q17 96 22 92Q36 90 44 100Q52 90 66 92Q71 96 71 110Z", "#8a46e0")
    .. line("M26 108L28 97M34 108L35 98M62 108L60 97M54 108L53 98", "#d8b8ff", 1.5) .. head .. eyes(44, 49, 7.5, true)
    .. join(7, function(i) return jewel(28 + 4 * i, 86 - (i - 4) ^ 2 * 0.9, 2.2, "#fff") end)
    .. shape("M39 60Q42 58 44 59.5Q46 58 49 60Q44 66 39 60Z", "#e0233a")
    .. cloth("M25 52Q20 24 44 24Q68 24 63 52Q58 38 46 33Q38 44 25 52Z", "#e8502e")
    .. gold("M27 29L22 12L34 19L44 4L54 19L66 12L61 29Q44 23 27 29Z") .. jewel(44, 19, 3.4, "#3fd0ff")
    .. jewel(22, 11, 2.6, "#fff") .. jewel(44, 5, 2.8, "#fff") .. jewel(66, 11, 2.6, "#fff") },
  [12] = { sky = { "#e2f3ff", "#94c8ff" }, figure =
    cloth("M2 110Q4 80 32 74H56Q82 80 86 110Z", "#1f5fd0") .. gold("M12 110Q12 86 28 75L35 78Q22 90 22 110Z")
    .. gold("M76 110Q76 86 60 75L53 78Q66 90 66 110Z")
    .. cloth("M25 32Q14 52 20 70H68Q74 52 63 32Z", "#eef3fa") .. head .. eyes(44, 46, 7.5)
    .. cloth("M26 52Q30 60 44 58Q58 60 62 52Q68 72 58 84Q56 94 49 95Q47 101 44 104Q41 101 39 95Q32 94 30 84Q20 72 26 52Z", "#fff")
    .. line("M35 72Q34 80 38 87M44 74V94M53 72Q54 80 50 87", "#b5c4dc", 1.4) .. spot(44, 64, 3.6, 2, "#a8402c")
    .. cloth("M44 56Q35 53 29 63Q38 66 44 60Q50 66 59 63Q53 53 44 56Z", "#fff") .. spot(44, 53, 3, 2.6, "#f0a880")
    .. gold("M25 35L20 11L30 21L36 7L44 18L52 7L58 21L68 11L63 35Q44 29 25 35Z") .. jewel(44, 26, 3.4, "#e0233a")
    .. jewel(32, 28, 2.2, "#3fd0ff") .. jewel(56, 28, 2.2, "#3fd0ff")
    .. join({ { palette.bronze, 4.6 }, { palette.gold, 2.6 } }, function(pen)
      return line("M11 110V36M4 42V50Q4 57 11 57Q18 57 18 50V42", pen[1], pen[2])
    end) },
}

-- `rank` is 10 for the jack, up to 12.
function deck.court(rank)
  local width, height = table.unpack(deck.COURT_SIZE)
  local window = ("M4 %dV40Q4 3 42 3Q%d 3 %d 40V%dZ"):format(height - 3, width - 3, width - 3, height - 3)
  local sky = "sky" .. rank
  return art.goldGradient .. art.down(sky, COURT[rank].sky) .. shape(window, "url(#" .. sky .. ")")
    .. draw.within(window, at(0.5, 5, 0.96, COURT[rank].figure)) .. line(window, palette.amber, 2)
end

-- An octopus in a fool's cap; the lesser joker has no colours.
function deck.joker(coloured)
  local skin, light, left, right, bell = "#8d9db3", "#d3dde8", "#39425e", "#b5c0d0", "#e6ebf2"
  if coloured then skin, light, left, right, bell = "#ff7f66", "#ffd2b8", "#d81f34", "#2d7ff2", palette.gold end
  local function bead(x, y, radius) return ('<circle cx="%g" cy="%g" r="%g" fill="%s" stroke="%s" stroke-width="1.3"/>'):format(x, y, radius, bell, INK) end
  local function arm(path) return line(path, INK, 11) .. line(path, skin, 8.2) .. line(path, light, 2, 0.8) end
  local arms = arm "M34 84Q14 92 9 80Q7 72 13 70" .. arm "M38 88Q30 108 17 107Q10 105 13 99" .. arm "M43 90Q44 112 34 117"
  return arms .. '<g transform="translate(92 0) scale(-1 1)">' .. arms .. "</g>"
    .. cloth("M24 82L26 95L35 89L39 100L46 92L53 100L57 89L66 95L68 82Z", right)
    .. cloth("M21 62Q21 38 46 38Q71 38 71 62Q71 87 46 87Q21 87 21 62Z", skin)
    .. join({ 36, 56 }, function(x)
      return cloth(("M%d 55a6.5 7.5 0 1 0 0.1 0Z"):format(x), "#fff") .. spot(x + 1, 63, 3.2, 4, INK) .. spot(x, 61.5, 1.2, 1.2, "#fff")
    end)
    .. cloth("M35 74Q46 78 57 74Q54 83 46 83Q38 83 35 74Z", "#fff") .. spot(27, 72, 3.5, 2.5, light) .. spot(65, 72, 3.5, 2.5, light)
    .. cloth("M33 44Q34 16 46 8Q58 16 59 44Z", bell)
    .. cloth("M22 50Q22 30 7 33Q10 14 28 19Q42 25 46 46Z", left) .. cloth("M70 50Q70 30 85 33Q82 14 64 19Q50 25 46 46Z", right)
    .. cloth("M20 53Q46 42 72 53L70 45Q46 35 22 45Z", bell) .. bead(7, 37, 4.5) .. bead(85, 37, 4.5) .. bead(46, 7, 4.5)
end

local function scallop(fill, ink)
  return inked("M0 20L-25 0Q-31 -11 -20 -15Q-18 -26 -7 -24Q0 -32 7 -24Q18 -26 20 -15Q31 -11 25 0Z", fill, ink, 1.6)
    .. line("M0 20L-19 -14M0 20L-7 -23M0 20L7 -23M0 20L19 -14", ink, 1.2, 0.7) .. inked("M-10 24L-7 14H7L10 24Z", fill, ink, 1.6)
end

-- Waves around a golden shell.
function deck.back()
  local waves = join(17, function(row)
    return join(8, function(column)
      local x, y = column * 20 - 16 - row % 2 * 10, row * 10 + 2
      return ('<circle cx="%d" cy="%d" r="11" fill="url(#scale)" stroke="#5db8ff" stroke-opacity="0.55"/>'):format(x, y)
    end)
  end)
  return deck.blank() .. art.goldGradient .. art.down("scale", { "#1f6fdc", "#0c3488", "#0c3488" })
    .. '<clipPath id="backWindow">' .. art.box(WIDTH, HEIGHT - 1, 8, 15, "") .. '</clipPath><g clip-path="url(#backWindow)">'
    .. box(0, 'fill="#0c3488"') .. waves .. "</g>" .. art.box(WIDTH, HEIGHT - 1, 12, 16, 'fill="none" stroke="$gold" stroke-width="2"')
    .. inked("M64 32L108 86L64 140L20 86Z", palette.deep, palette.gold, 2.5) .. line("M64 41L101 86L64 131L27 86Z", palette.lagoon, 1)
    .. at(64, 87, 0.92, scallop("url(#gold)", palette.bronze))
end

local function word(text, x, y, size, colour, rim)
  return art.text(x, y, size, text, ('fill="%s" stroke="%s" stroke-width="4" stroke-linejoin="round"'):format(rim, rim))
    .. art.text(x, y, size, text, ('fill="%s"'):format(colour))
end

-- The card that stands for any other: a pearl in its shell.
function deck.wildcard()
  return blank(WIDTH, HEIGHT, 13, "#fff3c4", "#ffc85a") .. art.box(WIDTH, HEIGHT - 1, 7, 14, 'fill="none" stroke="$amber" stroke-width="1.5"')
    .. draw.glow(78, 112, 52, "#fff") .. at(78, 116, 1.4, scallop("#c88cff", "#5a22a8")) .. jewel(78, 122, 13, "#fff")
    .. join({ { 100, 34, 11 }, { 76, 54, 7 }, { 110, 66, 6 }, { 26, 140, 8 } }, function(star)
      return inked(art.starPath(star[1], star[2], star[3], star[3] / 3, 4), "#fff", palette.amber, 1)
    end)
    .. word("癞", 29, 43, 34, "#7a2fd6", "#fff") .. word("子", 29, 81, 34, "#7a2fd6", "#fff")
end

-- The ribbon across the corner of a landlord's card.
function deck.landlordMark()
  return art.down("ribbon", { "#ffb22b", "#ee5a12" }) .. inked("M2 2H48Q58 2 58 12V58Z", "url(#ribbon)", "#a83a08", 1.2)
    .. draw.placed(35, 25, 45, word("地主", 0, 1, 17, "#fff", "#a83a08"))
end

local function placed(place, gridWidth, drawing)
  local size = place.size
  return at(WIDTH / 2 + place.at[1] - size[1] / 2, HEIGHT / 2 - place.at[2] - size[2] / 2, size[1] / (gridWidth or size[1]), drawing)
end

-- A whole card. `rank` counts from 0 for the ace; 13 and 14 are the jokers.
function deck.face(rank, suit)
  local places = deck.places
  if rank > 12 then
    return deck.blank() .. placed(places.joker, nil, deck.joker(rank == 14)) .. placed(places.jokerWord, nil, deck.jokerWord(deck.colours[rank - 13]))
  end
  return deck.blank() .. (rank >= 10 and placed(places.court, nil, deck.court(rank)) or placed(places.largeSuit, 64, deck.suit(suit)))
    .. placed(places.rank, nil, deck.rank(rank, deck.colours[suit % 2])) .. placed(places.smallSuit, 64, deck.suit(suit))
end

return deck
