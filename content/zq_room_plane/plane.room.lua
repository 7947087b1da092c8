local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local spot, at, inked = draw.spot, tile.at, tile.inked

local function scenery()
  local cloud = spot(0, 0, 56, 15, "#fff") .. spot(-16, -14, 24, 17, "#fff") .. spot(18, -10, 20, 14, "#fff")
  local half = inked("M30 0L-22 92H-46L-24 0ZM-62 0L-88 40H-102L-92 0Z", "#c4d2e4", "#24305a", 3) .. spot(-26, 58, 9, 9, "#f0382a")
  local plane = draw.glow(-112, 0, 34, "#ff9a2b") .. draw.both(half) .. draw.body({ { 110, 0, true }, { 60, 14 }, { -20, 19 }, { -96, 10, true } }, { "#e9f0fa", "#9cb0cc", "#24305a" }, spot(48, 0, 24, 8, "#2a8cf0"))
  return at(50, 110, 0.9, cloud) .. at(250, 300, 1.2, cloud) .. at(60, 350, 1.4, cloud) .. at(152, 200, 1, plane, -32)
end

return {
  type = 11, name = "战机世界", firstGate = 40,
  row = { gun_min_bet = 400, gun_max_bet = 10000, recommendation_gold_min = 200000, initiative_gold_min = 200000, is_choose = 1 },
  tile = { water = { "#e8f8ff", "#6ac0ff", "#2a6ad8" }, scenery = scenery },
  -- Its two skies take turns whatever the stage: see sky.family.lua.
  stages = {
    { parade = parades.wedges { { 409, 401 }, { 411, 403 }, { 412, 402 } } },
    { parade = parades.escort(404, { 408, 411, 412, 409 }) },
    { parade = parades.court(413, 403, 401) },
  },
}
