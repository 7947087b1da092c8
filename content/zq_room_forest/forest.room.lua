local draw = require "fish_art"
local ink = require "ink"
local parades = require "parades"
local tile = require "tile_art"
local shape, spot, at, join = draw.shape, draw.spot, tile.at, tile.join

local MEDUSA = 627

local function scenery()
  local function trunk(x, width, colour) return shape(("M%g 410Q%g 330 %g 0h%gQ%g 330 %g 410Z"):format(x - width * 1.3, x - width * 0.5, x - width * 0.5, width, x + width * 0.5, x + width * 1.3), colour) end
  local function leaves(y, size, colour) return join(9, function(i) return spot(i * 37 - 37, y + i % 3 * 8 - math.abs(i - 5) * -size / 3, 34, size, colour) end) end
  local function toadstool(x, y, size, colour)
    return draw.glow(x, y - 50 * size, 84 * size, colour) .. at(x, y, size, (ink.solid("M-13 0Q-6 -40 -10 -70H10Q6 -40 13 0Q0 8 -13 0Z", "#fff3dc")
      .. ink.solid("M-56 -64Q-50 -122 0 -124T56 -64Q0 -46 -56 -64Z", colour, ink.spot(-22, -84, 9, 7, "#ffffff") .. ink.spot(12, -100, 10, 7, "#ffffff") .. ink.spot(34, -76, 6, 5, "#ffffff"))).svg)
  end
  return join({ 62, 108, 190, 236 }, function(x) return trunk(x, 13, "#4aa882") end) .. tile.boss(MEDUSA, 148, 194, 280, 270, "#d8ff8a") .. join({ 6, 290 }, function(x) return trunk(x, 44, "#20384a") end)
    .. leaves(8, 34, "#1c6a4a") .. leaves(-6, 32, "#2f9a55") .. tile.stars(24, "#f4ffb0") .. tile.floor(72, "#1f6a44") .. toadstool(44, 350, 0.72, "#f0483a") .. toadstool(254, 356, 0.85, "#b06bff") .. toadstool(92, 366, 0.42, "#ffb02e")
end

return {
  type = 13, name = "魔幻森林", firstGate = 46,
  row = { gun_min_bet = 1500, gun_max_bet = 10000, recommendation_gold_min = 750000, initiative_gold_min = 750000, is_choose = 1 },
  tile = { water = { "#d8ffb0", "#3ab888", "#10405a" }, scenery = scenery },
  view = require("depth").forest, ways = require "deep_ways" (13),
  stages = {
    { parade = parades.whirl { 610, 611, 612, 613 } },
    { parade = parades.court(656, 612, 610) },
    { parade = parades.escort(611, { 653, 660, 654, 669 }) },
  },
}
