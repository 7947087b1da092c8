-- What tasks pay, as the task page shows it: "award_<id of the prop>".

local art = require "art"
local draw = require "fish_art"
local shared = require "welfare_art"
local tile = require "tile_art"

local function card(gloss, sign)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  local id = "card_" .. gloss
  return art.down(id, { light, middle, dark }) .. tile.inked("M14 6H50Q56 6 56 12V52Q56 58 50 58H14Q8 58 8 52V12Q8 6 14 6Z", ("url(#%s)"):format(id), "#fff8d6", 3)
    .. draw.line(sign, edge, 7) .. draw.line(sign, "#fff", 3.5)
end

local icons = {
  [0] = shared.gem(art.coin, 22, 24, 36, -10) .. shared.gem(art.coin, 44, 26, 36, 12) .. shared.gem(art.coin, 32, 42, 40),
  [1] = shared.gem(art.gem, 20, 38, 34, -16) .. shared.gem(art.gem, 45, 38, 34, 16) .. shared.gem(art.gem, 32, 26, 44),
  [292] = tile.at(27, 35.5, 0.92, tile.inked("M-5 -4H5V28H-5Z", "#c98443", "#5c3410") .. tile.inked("M-23 -24H23V-4H-23Z", "#b9c8dc", "#333f56") .. tile.inked("M-27 -27H-18V-1H-27ZM18 -27H27V-1H18Z", "#ffd24a", "#6b3505"), 24),
  [309] = card("blue", "M32 16V48M18 24L46 40M18 40L46 24"),
  [310] = card("green", "M20 32A12 12 0 1 0 44 32A12 12 0 1 0 20 32M32 14V23M32 41V50M14 32H23M41 32H50"),
  [318] = card("red", "M32 14Q46 28 42 40Q38 50 32 50Q22 50 21 40Q21 32 28 26"),
  [319] = card("violet", "M24 16V48M40 16V48"),
  [364] = tile.at(32, 34, 1, tile.inked("M-8 -12A11 11 0 1 1 8 -12A16 16 0 1 1 -8 -12Z", "#ffb22b", "#7a3404", 3) .. draw.line("M-9 -8H9", "#e0352b", 6) .. draw.line("M-10 10Q-8 2 -2 0", "#fff", 3, 0.8), 18),
}

local pictures = {}
for id, body in pairs(icons) do pictures["award_" .. id] = art.svg(96, 96, art.goldGradient .. tile.at(0, 0, 1.5, body)) end
return pictures
