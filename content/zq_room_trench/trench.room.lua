local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local shape, line, spot = draw.shape, draw.line, draw.spot
local at, join, inked, weed = tile.at, tile.join, tile.inked, tile.weed

local function scenery()
  local ship = line("M0 -40V-200M-50 -170H50M70 -40V-130", "#3a2412", 7) .. shape("M-46 -166H46L38 -96L22 -112L6 -88L-14 -108L-40 -92Z", "#b9c4dc", 'opacity="0.75"')
    .. inked("M-130 -66L-70 -48H80V-74H126Q122 10 70 20H-60Q-110 0 -130 -66Z", "#7a4a24", "#2c1a0c", 3) .. line("M-108 -30H120M-88 -6H106", "#4a2c14", 2.5)
    .. join(4, function(i) return spot(i * 38 - 90, -18, 7, 7, "#ffd76a") end)
  return tile.floor(124, "#1c2a72") .. at(160, 310, 0.95, ship, -12) .. at(20, 340, 0.9, weed "#1f8a8a") .. tile.floor(88, "#2b3a86") .. at(222, 326, 1, tile.coins(7, 80, 26))
end

return {
  type = 6, name = "沉船海沟", firstGate = 16,
  row = { gun_min_bet = 200, gun_max_bet = 5000, recommendation_gold_min = 100000, initiative_gold_min = 100000 },
  tile = { water = { "#6a8cf0", "#2c3aa8", "#10124a" }, scenery = scenery, fish = 40, length = 176, place = { -34, 48 }, offersSeats = true },
  music = "bgm_trench", guests = { 39, 40, 44 },
  stages = {
    { floor = { picture = "bg_trench_chasm_png", light = "#3a78ff14", motes = "#5ff5d8", drift = "glimmers" },
      parade = parades.whirl { 320, 321, 320, 327 } },
    { floor = { picture = "bg_trench_steamer_png", light = "#5fb8ff14", motes = "#a8dcff" },
      parade = parades.escort(321, { 322, 326, 323, 19 }) },
    { floor = { picture = "bg_trench_bones_png", light = "#8a7aff14", motes = "#ff8ae0", drift = "glimmers" },
      parade = parades.wheels { { 322, 324, 320 }, { 326, 45, 321 } } },
  },
}
