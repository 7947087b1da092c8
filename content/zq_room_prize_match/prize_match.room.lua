local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local at = tile.at

local function scenery()
  return draw.glow(148, 190, 150, "#ffd24a") .. tile.stars(24, "#fff3b0") .. tile.floor(110, "#2a1478") .. at(148, 196, 1.05, tile.trophy())
    .. at(60, 318, 1, tile.coins(14, 130, 40)) .. at(240, 322, 1, tile.coins(14, 130, 40))
end

return {
  type = 9, name = "大奖赛", firstGate = 37,
  row = { gun_min_bet = 100, recommendation_gold_min = 0, initiative_gold_min = 0, is_recommend = 0 },
  tile = { water = { "#ffe0ff", "#8a4ae8", "#28107a" }, scenery = scenery },
  music = "bgm_prize_match", guests = { 4, 6, 10, 39, 40, 44, 47, 49, 50 },
  stages = {
    { floor = { picture = "bg_arena_laurel_png", light = "#c8d8ff18", motes = "#ffe07a", drift = "glimmers" },
      parade = parades.wedges { { 26, 24 }, { 20, 48 }, { 49, 12 } } },
    { floor = { picture = "bg_arena_cup_png", light = "#f0d0ff18", motes = "#ffd24a", drift = "petals" },
      parade = parades.wheels { { 61, 22, 12 }, { 68, 63, 4 } } },
  },
}
