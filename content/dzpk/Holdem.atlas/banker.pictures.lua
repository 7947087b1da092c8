-- The parts of the banker: a mermaid in a dealer's waistcoat.

local art = require "art"
local draw = require "fish_art"
local holdem = require "holdem"
local tile = require "tile_art"
local shape, line, spot, at, picture = draw.shape, draw.line, draw.spot, tile.at, holdem.picture

local INK, SKIN, SHADED = "#4a1c22", "#ffdfc0", "#f2b894"
local hairShades = art.down("hair", { "#ff8a4a", "#e8502e", "#a82430" })

local function inked(path, colour) return tile.inked(path, colour, INK, 1.3) end
local function pearl(x, y, radius) return holdem.ring(x, y, radius, 'fill="#fff" stroke="#9a86a8" stroke-width="0.8"') end

return {
  banker_hair = picture(170, 180, hairShades
    .. inked("M0 -78Q-52 -78 -54 -28Q-54 -8 -66 8Q-82 32 -68 50Q-80 68 -62 84H62Q80 68 68 50Q82 32 66 8Q54 -8 54 -28Q52 -78 0 -78Z", "url(#hair)")
    .. art.mirrored(line("M50 -6Q72 26 60 46M60 56Q68 68 56 80", "#ffa868", 2.2, 0.8) .. line("M42 4Q58 30 48 54", "#8a1c2c", 2, 0.6))),

  banker_body = picture(110, 110, art.goldGradient .. art.down("vest", { "#7a3ad0", "#41187e" })
    .. inked("M-9 -54V-34H9V-54Z", SHADED)
    .. inked("M-11 -38Q-42 -34 -45 -18Q-40 10 -29 30L-32 54H32L29 30Q40 10 45 -18Q42 -34 11 -38Z", "#fff")
    .. art.mirrored(inked("M17 -37L34 -32Q31 -14 39 -2Q35 18 29 30L32 54H0V16Q14 -8 17 -37Z", "url(#vest)") .. line("M18 -34Q15 -8 2 15", palette.gold, 1.8)
      .. inked("M0 -31L10 -42L16 -35L9 -24Z", "#fff") .. inked("M0 -30L14 -36V-23Z", "#e0233a"))
    .. holdem.ring(0, -30, 3, 'fill="url(#gold)" stroke="$bronze"') .. pearl(0, -14, 1.8) .. pearl(0, -2, 1.8)
    .. tile.join({ 24, 35 }, function(y) return holdem.ring(0, y, 2.4, 'fill="$gold"') end)),

  banker_head = picture(116, 128, hairShades .. art.goldGradient
    .. art.mirrored(inked("M34 2L50 -8Q47 4 49 8Q43 12 44 17L33 18Z", "#6fe0e8") .. pearl(38, 23, 3))
    .. inked("M-37 -4Q-38 -38 0 -38Q38 -38 37 -4Q36 24 18 36Q8 43 0 43Q-8 43 -18 36Q-36 24 -37 -4Z", SKIN)
    .. art.mirrored(spot(24, 20, 7, 4, "#ff7a7a", 0.45) .. line("M9 -9Q17 -14 26 -9", "#a8402c", 1.6)) .. line("M1 16L-1.5 20H1", SHADED, 1.6)
    .. inked("M-41 12Q-54 -46 0 -48Q54 -46 41 12Q36 -14 16 -27Q4 -14 -22 -13Q-36 -10 -41 12Z", "url(#hair)")
    .. line("M-30 -28Q-16 -40 6 -38M24 -36Q36 -28 39 -16", "#ffc08a", 2.4, 0.8)
    .. tile.inked("M-20 -41L-24 -55L-11 -49L0 -61L11 -49L24 -55L20 -41Q0 -47 -20 -41Z", "url(#gold)", palette.bronze, 1.2)
    .. holdem.ring(0, -50, 3, 'fill="#3fd0ff" stroke="$bronze"') .. pearl(-24, -56, 2.6) .. pearl(24, -56, 2.6)
    .. at(-36, -24, 0.55, tile.starfish "#ffe14a", -15)),

  -- The right one.
  banker_eye = picture(28, 24, art.down("iris", { "#0c3a78", "#22c0d8" })
    .. shape("M-9 2Q-7 -8 1 -8Q9 -8 9 1Q8 8 0 8Q-8 8 -9 2Z", "#fff") .. spot(0, 0, 6.2, 7.8, "url(#iris)") .. spot(0, -0.5, 3, 4, "#0a1830")
    .. spot(-2.2, -3.2, 2.2, 2.2, "#fff") .. spot(2.6, 3.6, 1.1, 1.1, "#fff") .. line("M-9 0Q-6 -8.5 1 -8.5Q8 -8.5 10 -2L12.5 -5M7 -7L10 -9.5", "#2a1018", 2.2)),
  banker_wink = picture(28, 24, line("M-9 2Q0 -5 10 2L13 0", "#2a1018", 2.4)),
  banker_smile = picture(24, 16, shape("M-9 -3Q0 0 9 -3Q6 6 0 6Q-6 6 -9 -3Z", "#d81f44") .. shape("M-6.5 -1.8Q0 0.4 6.5 -1.8Q0 4 -6.5 -1.8Z", "#fff")),
  banker_heart = picture(40, 40, art.down("heart", { "#ff9ab8", "#e8235a" })
    .. tile.inked("M0 17Q-18 4 -18 -6Q-18 -16 -9 -16Q-3 -16 0 -9Q3 -16 9 -16Q18 -16 18 -6Q18 4 0 17Z", "url(#heart)", "#a01040", 1.2) .. spot(-9, -9, 4, 2.6, "#fff", 0.7)),

  -- Both hang down from their joint, which is 12 below the top.
  banker_arm = picture(30, 76, inked("M-11 -26Q-11 -36 0 -36Q13 -36 13 -22L9 26Q0 38 -9 26Z", "#fff") .. holdem.box(0.5, 4, 22, 5, 2, 'fill="$gold" stroke="$bronze"')),
  banker_forearm = picture(30, 96, inked("M-9 -36Q0 -50 9 -36L7 8H-7Z", "#fff")
    .. inked("M-5 10Q-8 18 -12 26Q-9 29 -5 23L-4 39Q1 45 6 37Q9 22 5 10Z", SKIN) .. line("M-0.5 29V39M3 28V38", SHADED, 1)
    .. inked("M-8 4H8V12H-8Z", "#7a3ad0") .. pearl(3, 8, 1.6)),
}
