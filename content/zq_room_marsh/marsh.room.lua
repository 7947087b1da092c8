local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local shape, line, spot = draw.shape, draw.line, draw.spot
local at, inked = tile.at, tile.inked

local function scenery()
  local reed = line("M0 0Q4 -60 -4 -110M10 0Q16 -40 26 -84M-8 0Q-14 -40 -26 -66", "#3f8f3a", 3.5) .. spot(-5, -118, 5, 16, "#8a5426") .. spot(28, -92, 5, 14, "#8a5426")
  return spot(80, 120, 34, 34, "#fff6c8", 0.9) .. shape("M-10 300L40 160L76 220L140 110L200 230L240 170L310 300Z", "#4fae9c")
    .. shape("M-10 320L30 240L90 300L190 220L310 320Z", "#257f7a") .. line("M232 300V96", "#6b3505", 5)
    .. inked("M234 98L290 112L276 128L290 146L234 156Z", "#ffc928", "#b3261e", 3) .. tile.floor(100, "#17697c") .. at(36, 340, 1.1, reed) .. at(262, 350, 0.8, reed)
end

return {
  type = 18, name = "水泊梁山", firstGate = 7,
  row = { gun_min_bet = 50, gun_max_bet = 2000, recommendation_gold_min = 30000, initiative_gold_min = 30000 },
  tile = { water = { "#e8f8c0", "#6fd6b4", "#1a8a9c" }, scenery = scenery, fish = 348, length = 220 },
  music = "bgm_marsh", guests = { 14, 25 },
  stages = {
    { floor = { picture = "bg_marsh_reeds_png", light = "#f8ffc01e", motes = "#fff8e0", drift = "snow" },
      parade = parades.plaits(345, 344) },
    { floor = { picture = "bg_marsh_stockade_png", light = "#ffe0a01e", motes = "#e0c070", drift = "leaves" },
      parade = parades.wedges { { 350, 347 }, { 351, 344 }, { 353, 348 } } },
    { floor = { picture = "bg_marsh_snow_png", light = "#e0f0ff18", motes = "#ffffff", drift = "snow" },
      parade = parades.escort(344, { 352, 350, 351, 353 }) },
  },
}
