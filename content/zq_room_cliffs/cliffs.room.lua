local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local shape = draw.shape
local at, inked = tile.at, tile.inked

local function scenery()
  local flame = shape("M0 0C-44 -6 -34 -52 -18 -66Q-16 -46 -6 -48Q-14 -84 10 -108Q8 -72 26 -56Q46 -10 0 0Z", "#ff7a1a") .. shape("M0 0C-24 -8 -14 -34 2 -56C8 -34 28 -10 0 0Z", "#ffe96a")
  return shape("M0 70L44 90L58 170L84 220L92 330H0Z", "#8f1f1a") .. shape("M296 100L252 124L240 200L206 260L200 330H296Z", "#7a1818") .. tile.stars(14, "#ffe08a")
    .. tile.floor(104, "#5c1220") .. inked("M112 296H196L182 316H124Z", "#3a1408", "#1e0a04") .. inked("M136 290L140 244Q166 246 176 290Z", "#e8a040", "#5c2408")
    .. at(46, 335, 1, flame) .. at(254, 338, 0.8, flame)
end

return {
  type = 28, name = "赤壁烽火", firstGate = 28,
  row = { gun_min_bet = 500, gun_max_bet = 10000, recommendation_gold_min = 250000, initiative_gold_min = 250000 },
  tile = { water = { "#ffdc7a", "#f5682a", "#9c1a24" }, scenery = scenery, fish = 387, length = 240 },
  music = "bgm_cliffs", guests = { 38, 43 },
  stages = {
    { floor = { picture = "bg_cliffs_fleet_png", light = "#ffc09018", motes = "#ffd0a0" },
      parade = parades.escort(381, { 385, 385, 387, 385 }) },
    { floor = { picture = "bg_cliffs_altar_png", light = "#e0a0ff12", motes = "#ffb86a", drift = "glimmers" },
      parade = parades.wheels { { 386, 383, 380 }, { 386, 382, 381 } } },
    { floor = { picture = "bg_cliffs_fire_png", light = "#ff8a3020", motes = "#ffa03a", drift = "embers" },
      parade = parades.wedges { { 385, 381 }, { 385, 380 }, { 387, 382 } } },
  },
}
