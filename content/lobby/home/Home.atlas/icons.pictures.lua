-- The pictures of the lobby's features, on a grid of 64.

local art = require "art"
local draw = require "fish_art"
local tile = require "tile_art"
local shape, line, spot, at = draw.shape, draw.line, draw.spot, tile.at

local GOLD, INK = "url(#gold)", "#40200a"

local function part(path, colour) return tile.inked(path, colour, INK, 1.8) end
local function star(x, y, size, colour) return shape(art.starPath(x, y, size, size * 0.45, 5), colour) end

local function phone(colour) return part("M18 8Q18 4 23 4H41Q46 4 46 8V56Q46 60 41 60H23Q18 60 18 56Z", colour) .. part("M22 11H42V50H22Z", "#d9f5ff") .. line("M26 31L31 37L39 24", "#2fae2a", 4) end

local icons = {
  shop = part("M10 28H54V58H10Z", "#ffe9b8") .. part("M36 38H48V58H36Z", "#2d9cf2") .. at(13, 36, 0.3, art.coin) .. part("M10 8H54L61 26H3Z", "#fff")
    .. tile.join(5, function(i) return part(("M%g 8h8.8L%g 26q-5.8 10 -11.6 0Z"):format(1.2 + 8.8 * i, 3 + 11.6 * i), i % 2 == 1 and "#f4503f" or "#fff8e8") end),
  bag = line("M24 14Q32 0 40 14", INK, 5) .. part("M5 36H59V54H5Z", "#a85a1c") .. part("M11 28Q11 12 32 12T53 28V54Q53 60 46 60H18Q11 60 11 54Z", "#e08a34")
    .. part("M11 28Q11 12 32 12T53 28Q53 38 32 39Q11 38 11 28Z", "#ffb85a") .. part("M27 33H37V45H27Z", GOLD) .. line("M18 22Q21 17 28 16", "#fff", 2.5, 0.7),
  cannon = at(30, 36, 1, part("M-11 14Q0 24 11 14L8 -24H-8Z", "#2d9cf2") .. line("M-5 10L-3 -20", "#c8f2ff", 2.5) .. part("M-11 -22H11V-31H-11ZM-11 -2H11V-8H-11Z", GOLD), 42)
    .. part("M6 60Q8 42 26 42T46 60Z", GOLD) .. spot(26, 52, 5, 5, "#e0352b"),
  trophy = line("M17 13H7Q6 32 22 33M47 13H57Q58 32 42 33", INK, 6) .. line("M17 13H7Q6 32 22 33M47 13H57Q58 32 42 33", "#ffd24a", 3)
    .. part("M15 6H49Q50 36 36 41V49H28V41Q14 36 15 6Z", GOLD) .. part("M19 49H45L48 60H16Z", "#b3402e") .. star(32, 21, 9, "#e0552b"),
  mail = part("M5 14H59V52H5Z", "#fff3d6") .. line("M6 51L26 32M58 51L38 32", "#c9a468", 1.8) .. part("M5 14H59L32 38Z", "#fffdf4") .. spot(32, 36, 7, 7, "#e0352b") .. star(32, 36, 4.5, "#ffd24a"),
  gift = part("M10 30H54V59H10Z", "#e0352b") .. part("M6 20H58V32H6Z", "#ff6a55") .. part("M27 20H37V59H27Z", GOLD) .. part("M32 20Q10 20 16 7Q26 2 32 20Q38 2 48 7Q54 20 32 20Z", GOLD),
  card = at(32, 33, 1, part("M-27 -15Q-27 -20 -22 -20H22Q27 -20 27 -15V15Q27 20 22 20H-22Q-27 20 -27 15Z", "#a65cf2") .. shape("M-26 -12H26V-5H-26Z", GOLD)
    .. star(-13, 7, 9, "#ffe987") .. line("M2 4H19M2 12H13", "#f0dcff", 3), -12),
  crown = part("M10 48L4 18L20 31L32 9L44 31L60 18L54 48Z", GOLD) .. part("M9 47H55V56H9Z", "#f0a81c") .. spot(32, 36, 5, 6.5, "#e0352b") .. spot(18, 41, 3, 3, "#2d9cf2")
    .. spot(46, 41, 3, 3, "#2d9cf2") .. spot(32, 8, 4, 4, "#fff") .. spot(5, 17, 3.5, 3.5, "#fff") .. spot(59, 17, 3.5, 3.5, "#fff"),
  wheel = part("M4 33A28 28 0 1 0 4 32.9Z", GOLD) .. tile.join(8, function(i) return at(32, 33, 1, shape("M0 0V-23A23 23 0 0 1 16.3 -16.3Z", i % 2 == 0 and "#f4503f" or "#fff8e8"), i * 45) end)
    .. part("M27 35L32 17L37 35Q32 41 27 35Z", GOLD),
  pig = at(23, 1, 0.3, art.coin) .. part("M16 48h9v12h-9ZM38 48h9v12h-9ZM40 22L51 12L52 28Z", "#f07fa4") .. part("M5 37A26 19 0 1 0 5 36.9Z", "#ffb0c8")
    .. part("M53 32H61V44H53Z", "#f07fa4") .. spot(46, 32, 2.4, 2.4, INK) .. line("M25 24H37", INK, 3),
  offers = part("M5 30L29 6Q31 4 34 4H54Q60 4 60 10V30Q60 33 58 35L34 59Q30 62 26 59L5 38Q2 34 5 30Z", "#4fc62e") .. part(art.circlePath(48, 16, 5), "#fff")
    .. line("M22 42L38 26", "#fff", 4) .. spot(23, 30, 4.5, 4.5, "#fff") .. spot(37, 40, 4.5, 4.5, "#fff"),
  phone = phone "#2d9cf2",
  link = phone "#ffb22b",
}

local pictures = {}
for name, body in pairs(icons) do pictures["home_" .. name] = art.svg(96, 96, art.goldGradient .. at(0, 0, 1.5, body)) end

pictures.home_dock = art.svg(128, 80, art.goldGradient .. art.down("deck", { art.palette.sea, art.palette.night, art.palette.night })
  .. art.box(128, 140, 2, 40, 'fill="url(#deck)" stroke="#ffd24a" stroke-width="3"') .. art.box(128, 140, 7, 40, 'fill="none" stroke="$lagoon" stroke-opacity="0.6" stroke-width="2"'), "44 44 44 4")
return pictures
