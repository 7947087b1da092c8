local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local spot, join, inked = draw.spot, tile.join, tile.inked

local function scenery()
  return spot(148, 140, 70, 70, "#fff6d0", 0.8) .. join(5, function(tier)
    local half = 156 - tier * 24
    return inked(("M%d %dh%dv-36h%dZ"):format(148 - half, 370 - tier * 36, 2 * half, -2 * half), "#b8864e", "#4a2c18")
  end) .. inked("M124 334L134 154H162L172 334Z", "#e8c488", "#4a2c18") .. inked("M122 154V116H174V154Z", "#b8864e", "#4a2c18") .. draw.glow(148, 136, 26, "#5ff5d8") .. tile.floor(78, "#3a6a3c")
end

return {
  type = 14, name = "遗迹宫殿", firstGate = 49,
  row = { gun_min_bet = 2000, gun_max_bet = 10000, recommendation_gold_min = 1000000, initiative_gold_min = 1000000, is_choose = 1 },
  tile = { water = { "#ffe8b0", "#d8904a", "#5a3060" }, scenery = scenery },
  view = require("depth").temple, ways = require "deep_ways" (14),
  stages = {
    { parade = parades.wedges { { 717, 710 }, { 718, 711 }, { 719, 712 } } },
    { parade = parades.wheels { { 719, 712, 710 }, { 718, 713, 711 } } },
    { parade = parades.plaits(710, 711) },
  },
}
