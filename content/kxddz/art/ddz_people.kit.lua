-- The two other players, in the parts that their animations move. A head and all its faces share one grid of 130.

local art = require "art"
local deck = require "deck"
local pen = require "ddz_pen"
local at, join, shape, line, spot = pen.at, pen.join, pen.shape, pen.line, pen.spot
local inked, disc, box, mirrored, paints = pen.inked, pen.disc, pen.box, pen.mirrored, pen.paints

local SKIN, HAIR, LIPS = "#ffdcb8", "#33203e", "#b8202e"
local MIDDLE = 65

local people = {}

local function head(drawing) return { 130, 130, paints .. drawing } end

local function frame(top, bottom)
  return { 150, 184, paints .. art.down("wall", { top, bottom }) .. box(2, 2, 146, 180, 24, "url(#gold)", palette.bronze, 2)
    .. box(8, 8, 134, 168, 18, "url(#wall)", palette.bronze, 1.5) .. pen.rays(75, 80, 66, 12, "#fff") }
end
people.man_frame = frame("#7fd6ff", "#1660cf")
people.woman_frame = frame("#ffd0e4", "#c8509a")

people.man_body = { 132, 76, paints .. inked("M3 64Q4 16 46 6H86Q128 16 129 64Q128 74 116 74H16Q4 74 3 64Z", "#d0282e")
  .. mirrored(66, inked("M44 7Q30 30 34 74H52Q52 34 62 14Z", "url(#gold)", 2) .. disc(18, 52, 7, palette.gold, 1.5) .. box(16, 50, 4, 4, 0, "#d0282e"))
  .. line("M60 34H72M60 48H72M60 62H72", palette.gold, 3.5) }
people.man_head = head(mirrored(MIDDLE, disc(17, 78, 10, SKIN)) .. inked("M20 64Q20 28 65 28Q110 28 110 64Q120 120 65 123Q10 120 20 64Z", SKIN)
  .. disc(65, 9, 7, "url(#red)") .. inked("M20 50Q20 12 65 12Q110 12 110 50Z", "#232850") .. line("M65 14V40M42 19Q36 30 37 42M88 19Q94 30 93 42", "#5560a0", 1.5)
  .. inked("M17 54V42Q65 30 113 42V54Q65 43 17 54Z", "url(#gold)") .. box(57, 34, 16, 15, 4, "#3fd08a", pen.INK, 2)
  .. mirrored(MIDDLE, spot(32, 90, 9, 6, "#ff8a7a", 0.6)) .. spot(65, 85, 8, 6, "#f2a880") .. inked("M58 118Q65 134 72 118Z", HAIR, 1))

people.woman_body = { 132, 76, paints .. inked("M14 66Q16 22 52 12V2H80V12Q116 22 118 66Q116 74 108 74H24Q16 74 14 66Z", "#18a89a")
  .. line("M52 13Q66 22 80 13M66 19Q70 36 98 38", palette.gold, 3) .. pen.blossom(42, 50, 12, "#ffe0ee") .. pen.blossom(84, 58, 9, "#ffe0ee")
  .. join(5, function(i) return disc(45 + 7 * i, 26 - (i - 3) ^ 2 * 1.5, 3.2, "#fff", 1) end) }
people.woman_head = head(mirrored(MIDDLE, disc(24, 27, 19, HAIR) .. line("M14 20Q22 12 32 16", "#7a5a96", 2.5))
  .. inked("M16 76Q8 18 65 18Q122 18 114 76Q114 104 100 108H30Q16 104 16 76Z", HAIR)
  .. inked("M25 66Q25 34 65 34Q105 34 105 66Q106 114 65 121Q24 114 25 66Z", SKIN)
  .. inked("M22 72Q16 26 65 26Q114 26 108 72Q96 60 88 44Q66 62 38 56Q30 62 22 72Z", HAIR, 2) .. line("M44 34Q58 28 76 31", "#7a5a96", 3)
  .. pen.blossom(103, 38, 14, "#ff9ac4") .. mirrored(MIDDLE, spot(37, 94, 8, 5, "#ff7a8a", 0.55) .. disc(22, 104, 4.5, "#3fd08a", 1.5))
  .. line("M64 90Q66 92 68 90", "#d89070", 2))

-- The left eye, brow and tear of each mood, and the mouth.
local OPEN_EYE = spot(46, 76, 8, 9, "#fff") .. spot(47, 77, 5.6, 7, pen.INK) .. spot(45, 74, 2.2, 2.2, "#fff")
local MOODS = {
  calm = { eye = OPEN_EYE .. line("M37 72Q45 63 55 70", pen.INK, 2.5), brow = "M37 61Q46 56 55 60", mouth = line("M56 104Q65 111 74 104", LIPS, 3.5) },
  blink = { eye = line("M38 77Q46 82 54 77", pen.INK, 3), brow = "M37 62Q46 58 55 61", mouth = line("M56 104Q65 110 74 104", LIPS, 3.5) },
  smile = { eye = line("M37 79Q46 66 55 79", pen.INK, 3.5), brow = "M37 59Q46 53 55 58",
    mouth = inked("M51 99H79Q77 116 65 116Q53 116 51 99Z", LIPS, 2) .. shape("M54 100H76L75 104H55Z", "#fff") },
  cry = { eye = line("M42 80Q38 96 40 112", "#6fd0ff", 8, 0.9) .. line("M38 71L53 77L38 81", pen.INK, 3.2), brow = "M36 65Q47 65 56 57",
    mouth = inked("M53 113Q55 99 65 99Q75 99 77 113Q65 108 53 113Z", LIPS, 2) },
}
local MOUSTACHE = mirrored(MIDDLE, inked("M65 92Q52 88 45 96Q40 100 34 96Q38 108 52 101Q60 98 65 96Z", HAIR, 1))
local LASH = line("M37 73L32 69", pen.INK, 2.2)

for name, mood in pairs(MOODS) do
  people["man_" .. name] = head(mirrored(MIDDLE, mood.eye .. line(mood.brow, HAIR, 5)) .. mood.mouth .. MOUSTACHE)
  people["woman_" .. name] = head(mirrored(MIDDLE, mood.eye .. line(mood.brow, HAIR, 2) .. (name == "calm" and LASH or "")) .. mood.mouth)
end

people.held_cards = { 84, 64, join(4, function(i) return at(42, 60, 0.24, at(-64, -220, 1, deck.back()), (i - 2.5) * 19) end)
  .. inked("M30 58Q28 44 42 44Q56 44 54 58Q42 66 30 58Z", SKIN, 2) }

return people
