local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local spot = draw.spot
local at, join, inked = tile.at, tile.join, tile.inked

local function scenery()
  local lotus = spot(0, 4, 54, 11, "#3fbf8f") .. join({ -68, 68, -36, 36, 0 }, function(degrees)
    return at(0, 0, 1, inked("M0 0Q-24 -26 0 -56Q24 -26 0 0Z", "#ffe0ee", "#f0609f"), degrees)
  end)
  local cloud = spot(0, 0, 46, 12, "#fff") .. spot(-12, -11, 20, 14, "#fff") .. spot(14, -8, 16, 11, "#fff")
  return spot(148, 180, 92, 92, "#fff6e0", 0.55) .. tile.stars(12, "#fff") .. '<g opacity="0.8">' .. at(44, 130, 0.9, cloud) .. at(258, 236, 0.9, cloud) .. "</g>"
    .. tile.floor(104, "#8a6be0") .. at(62, 316, 1, lotus) .. at(240, 322, 0.75, lotus)
end

return {
  type = 26, name = "瑶池仙境", firstGate = 22,
  row = { gun_min_bet = 300, gun_max_bet = 5000, recommendation_gold_min = 150000, initiative_gold_min = 150000 },
  tile = { water = { "#ffe6f4", "#ff9ad0", "#9a6bf0" }, scenery = scenery, fish = 572, length = 210 },
  music = "bgm_paradise", guests = { 9, 10 },
  stages = {
    { floor = { picture = "bg_paradise_orchard_png", light = "#ffffff1c", motes = "#ffd0e4", drift = "petals" },
      parade = parades.wheels { { 568, 571, 501 }, { 569, 545, 508 } } },
    { floor = { picture = "bg_paradise_terrace_png", light = "#ffffff1c", motes = "#ffffff", drift = "glimmers" },
      parade = parades.wedges { { 526, 508 }, { 526, 525 }, { 569, 501 } } },
    { floor = { picture = "bg_paradise_rainbow_png", light = "#fff0e01c", motes = "#ffffff", drift = "petals" },
      parade = parades.plaits(21, 501) },
  },
}
