local draw = require "fish_art"
local ink = require "ink"
local parades = require "parades"
local tile = require "tile_art"
local line = draw.line

local FIRE_LORD = 1090

-- He rises out of his crater.
local function scenery()
  local mountain = ink.solid("M-30 400L58 226Q148 262 238 226L326 400Z", "#5a2430", ink.line("M66 270L20 400M230 266L276 400M104 290L92 410M196 288L208 410", "#2c0c18", 5, 0.7)) .. ink.nothing
  return tile.stars(26, "#ffd24a") .. tile.boss(FIRE_LORD, 148, 180, 300, 270, "#ffa02e") .. mountain.svg
    .. line("M80 238Q116 270 106 330T124 410M150 252Q162 300 148 344M214 238Q184 280 200 330T184 410", "#f0481a", 17) .. line("M80 238Q116 270 106 330T124 410M150 252Q162 300 148 338M214 238Q184 280 200 330T184 410", "#ffd23a", 7)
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
