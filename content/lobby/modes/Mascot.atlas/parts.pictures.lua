-- The parts of the lobby's mascot, an octopus who is a captain.

local art = require "art"
local draw = require "fish_art"
local tile = require "tile_art"
local shape, line, spot, inked = draw.shape, draw.line, draw.spot, tile.inked

local INK = "#7a1c2c"
local skin = art.down("skin", { "#ffb08a", "#ff6f61", "#f0505a" })

local function eye(x)
  return spot(x, 34, 27, 32, INK) .. spot(x, 34, 24, 29, "#fff") .. spot(x + 5, 37, 16, 20, "#1660cf") .. spot(x + 6, 38, 10, 13, "#061a44")
    .. spot(x, 27, 6.5, 7, "#fff") .. spot(x + 12, 46, 3, 3, "#fff")
end

local function hat(crown, band, emblem)
  return art.svg(240, 130, art.goldGradient .. inked("M42 88L10 48Q120 -30 230 48L198 88Z", crown, "#1a2a55", 4) .. inked("M40 78Q120 60 200 78V100H40Z", band, "#1a2a55", 4)
    .. inked("M38 98Q120 80 202 98Q216 114 200 118Q120 134 40 118Q24 114 38 98Z", "#101f4a", "#0a1430", 3) .. line("M44 96Q120 80 196 96", "#ffd24a", 6)
    .. line("M62 110Q100 102 130 104", "#fff", 4, 0.3) .. emblem)
end

return {
  mascot_head = art.svg(240, 230, skin .. inked("M120 6C200 6 234 66 232 120C230 190 184 224 120 224S10 190 8 120C6 66 40 6 120 6Z", "url(#skin)", INK, 4)
    .. line("M28 104Q30 70 52 50", "#fff", 8, 0.45) .. spot(46, 160, 20, 12, "#ff3d6a", 0.5) .. spot(198, 160, 20, 12, "#ff3d6a", 0.5)
    .. inked("M92 166Q124 174 154 164Q150 204 123 204T92 166Z", "#8f1430", INK, 3) .. shape("M106 196Q123 180 141 195Q124 208 106 196Z", "#ff9aa8")),
  mascot_eyes = art.svg(140, 68, eye(32) .. eye(106)),
  mascot_arm = art.svg(110, 170, skin .. inked("M12 10Q36 -6 60 10C62 60 50 100 62 126Q74 140 82 124Q80 110 92 108Q110 116 102 144C88 176 40 172 24 134C10 96 14 50 12 10Z", "url(#skin)", INK, 4)
    .. tile.join({ { 27, 72, 7 }, { 29, 98, 7 }, { 36, 124, 7 }, { 52, 146, 6 }, { 76, 153, 5 } }, function(cup) return spot(cup[1], cup[2], cup[3], cup[3], "#ffe3c8") end)),
  mascot_cap = hat("#fff", "#1660cf", line("M120 30V62M108 38H132M102 52Q106 66 120 64Q134 66 138 52", "#e8a01c", 6) .. spot(120, 25, 6, 6, "#e8a01c")),
  mascot_festive_cap = hat("#e0352b", "#ffb22b", tile.at(97, 18, 0.72, art.coin)),
}
