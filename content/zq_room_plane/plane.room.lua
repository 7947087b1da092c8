local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local line, spot, at, join = draw.line, draw.spot, tile.at, tile.join

local GOLDEN_ACE, WAR_MACHINE = 408, 490

local function scenery()
  local function cloud(x, y, size) return at(x, y, size, join({ "#8fc4f4", "#e4f4ff", "#ffffff" }, function(colour, i)
    return at(0, 9 - i * 4, 1 - i * 0.05, spot(0, 0, 66, 17, colour) .. spot(-24, -15, 27, 20, colour) .. spot(8, -24, 27, 24, colour) .. spot(34, -9, 24, 17, colour))
  end)) end
  local function ace(x, y, size) return line(("M%g %gl-190 96"):format(x, y), "#ffffff", 26 * size, 0.5) .. at(x, y, size, tile.fish(GOLDEN_ACE), -27) end
  return cloud(40, 120, 0.7) .. cloud(262, 150, 0.8) .. ace(92, 96, 0.24) .. ace(262, 84, 0.32) .. tile.boss(WAR_MACHINE, 148, 190, 270, 258, "#c8f4ff")
    .. cloud(56, 326, 1.2) .. cloud(240, 334, 1.3) .. cloud(146, 356, 1.5)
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
