local tile = require "tile_art"
local at, weed = tile.at, tile.weed

local function scenery()
  return tile.floor(120, "#7fdcc8") .. at(40, 330, 1, weed "#2fae6a") .. at(258, 330, 0.9, weed "#3cc47a") .. tile.floor(90, "#ffe3a1")
    .. at(60, 335, 1, tile.starfish "#ff7a59", 15) .. at(240, 340, 0.7, tile.starfish "#ff9ad0")
end

return {
  type = 4, name = "新手海湾", firstGate = 10,
  row = { gun_min_bet = 1, gun_max_bet = 100, recommendation_gold_min = 0, initiative_gold_min = 0, max_gun_bet_limit = 100 },
  tile = { water = { "#c2fff0", "#3fd6d0", "#1595c4" }, scenery = scenery, fish = 41, length = 190 },
}
