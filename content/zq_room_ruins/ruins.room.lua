local art = require "art"
local draw = require "fish_art"
local tile = require "tile_art"
local line = draw.line
local at, inked, weed = tile.at, tile.inked, tile.weed

local function column(height, colour, dark)
  return inked(("M-17 0V-%dH17V0Z"):format(height), colour, dark) .. line(("M-8 -6V-%dM0 -6V-%dM8 -6V-%d"):format(height - 6, height - 6, height - 6), dark, 2, 0.5)
    .. inked(("M-25 -%dh50v-13h-50ZM-24 0h48v-12h-48Z"):format(height), colour, dark)
end

local function scenery()
  return at(110, 310, 0.7, column(190, "#2b6fb8", "#1a4a8c")) .. at(186, 310, 0.7, column(190, "#2b6fb8", "#1a4a8c")) .. inked("M84 166L148 128L212 166Z", "#2b6fb8", "#1a4a8c")
    .. tile.floor(112, "#174a94") .. at(40, 330, 1, column(190, "#8fd0e0", "#2d6a92"), -4) .. at(256, 330, 1, column(120, "#8fd0e0", "#2d6a92"), 9)
    .. at(70, 335, 0.7, weed "#27b08a") .. tile.floor(84, "#2f74a8") .. at(190, 322, 0.5, art.gem, 15)
end

return {
  type = 7, name = "深海遗迹", firstGate = 4,
  row = { gun_min_bet = 30, gun_max_bet = 1000, recommendation_gold_min = 20000, initiative_gold_min = 20000 },
  tile = { water = { "#62c8f5", "#1a62c4", "#0a2a6e" }, scenery = scenery, fish = 47, length = 262 },
}
