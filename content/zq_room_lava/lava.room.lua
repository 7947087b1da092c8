local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local shape, line, inked = draw.shape, draw.line, tile.inked

local function scenery()
  return draw.glow(148, 130, 130, "#ff7a1a") .. tile.stars(22, "#ffd24a") .. inked("M-10 350L112 150H184L306 350Z", "#4a2020", "#1c0808", 3)
    .. shape("M112 150H184L200 210L178 196L170 300L150 214L128 256L124 196L100 206Z", "#ff8a1a") .. shape("M122 150L108 84L136 112L148 52L162 112L190 80L174 150Z", "#ffd83a")
    .. tile.floor(84, "#f0581a") .. line("M20 350q30 -12 60 0t60 0M170 362q30 -12 60 0t50 0", "#ffe25a", 4)
end

return {
  type = 19, name = "烈焰熔炉", firstGate = 43,
  row = { gun_min_bet = 1000, gun_max_bet = 10000, recommendation_gold_min = 500000, initiative_gold_min = 500000, is_choose = 1 },
  tile = { water = { "#ffb04a", "#c8301a", "#3a0808" }, scenery = scenery },
  view = require("depth").lava, ways = require "deep_ways" (19),
  stages = {
    { parade = parades.plaits(1010, 1011) },
    { parade = parades.escort(1010, { 1016, 1005, 1017, 1004 }) },
    { parade = parades.court(1030, 1012, 1011) },
  },
}
