local parades = require "parades"
local tile = require "tile_art"
local at, coral, weed = tile.at, tile.coral, tile.weed

local function scenery()
  return tile.floor(135, "#1b83d6") .. at(120, 300, 0.7, coral("#3aa0ea", "#6cc4ff")) .. at(22, 320, 1.2, weed "#25b36b") .. at(272, 320, 1.1, weed "#48cf6a")
    .. at(58, 330, 1.15, coral("#ff5d86", "#ffc0d0")) .. at(236, 330, 1.05, coral("#ff9a2e", "#ffe39a")) .. at(190, 330, 0.6, coral("#b56bff", "#e6c8ff"))
    .. tile.floor(92, "#f6d48a") .. at(140, 322, 1, tile.coins(9, 110, 34)) .. at(40, 345, 0.8, tile.starfish "#ff5a4d", 20)
    .. at(62, 112, 0.3, tile.fish(1), -15) .. at(98, 92, 0.24, tile.fish(1), -15) .. at(236, 246, 0.3, tile.fish(6), -20)
end

return {
  type = 5, name = "珊瑚浅滩", firstGate = 1,
  row = { gun_min_bet = 1, gun_max_bet = 1000, recommendation_gold_min = 0, initiative_gold_min = 0 },
  tile = { water = { "#9ff4ff", "#22b2f5", "#1262cf" }, scenery = scenery, fish = 5, length = 200 },
  stages = {
    { floor = { picture = "bg_reef_png", light = "#d9fff62e", motes = "#ffffff" },
      parade = parades.wheels { { 41, 8, 1 }, { 44, 6, 4 } } },
    { floor = { picture = "bg_wreck_png", light = "#a8e0ff22", motes = "#cfeaff", music = "bgm_wreck" },
      parade = parades.escort(4, { 46, 47, 28, 49 }) },
    { floor = { picture = "bg_ruins_png", light = "#8fb4ff1c", motes = "#8ff0ff", music = "bgm_ruins" },
      parade = parades.whirl { 1, 8, 4, 6 } },
  },
}
