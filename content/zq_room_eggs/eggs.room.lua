local art = require "art"
local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local line = draw.line
local at, inked, weed = tile.at, tile.inked, tile.weed

local function column(height, colour, dark)
  return inked(("M-17 0V-%dH17V0Z"):format(height), colour, dark) .. line(("M-8 -6V-%dM0 -6V-%dM8 -6V-%d"):format(height - 6, height - 6, height - 6), dark, 2, 0.5)
    .. inked(("M-25 -%dh50v-13h-50ZM-24 0h48v-12h-48Z"):format(height), colour, dark)
end

local function scenery()
  return at(110, 310, 0.7, column(190, "#3a9c8c", "#1f7068")) .. at(186, 310, 0.7, column(190, "#3a9c8c", "#1f7068")) .. inked("M84 166L148 128L212 166Z", "#3a9c8c", "#1f7068")
    .. tile.floor(112, "#1c7468") .. at(40, 330, 1, column(190, "#f0d898", "#8a6a34"), -4) .. at(256, 330, 1, column(120, "#f0d898", "#8a6a34"), 9)
    .. at(70, 335, 0.7, weed "#27b08a") .. tile.floor(84, "#c8a45e") .. at(190, 322, 0.5, art.gem, 15)
end

return {
  type = 7, name = "蛋蛋古城", firstGate = 4,
  row = { gun_min_bet = 10, gun_max_bet = 1000, recommendation_gold_min = 5000, initiative_gold_min = 5000 },
  tile = { water = { "#c8f5c0", "#3ab8a0", "#10605e" }, scenery = scenery, fish = 224, length = 210 },
  music = "bgm_eggs",
  stages = {
    { floor = { picture = "bg_egg_square_png", light = "#fff8c022", motes = "#e8fff0" },
      parade = parades.wedges { { 219, 206 }, { 225, 204 }, { 224, 205 } } },
    { floor = { picture = "bg_egg_pyramids_png", light = "#fff0a822", motes = "#fff8d8" },
      parade = parades.wheels { { 214, 206, 201 }, { 216, 208, 202 } } },
    { floor = { picture = "bg_egg_nests_png", light = "#a8ffe01a", motes = "#ffe98f", drift = "glimmers" },
      parade = parades.court(229, 209, 201) },
  },
}
