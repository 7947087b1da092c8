local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local line, spot, at, join, inked = draw.line, draw.spot, tile.at, tile.join, tile.inked

local function scenery()
  local function toadstool(colour)
    return inked("M-12 0Q-6 -40 -10 -70H10Q6 -40 12 0Z", "#fff3dc", "#5a3418") .. inked("M-56 -64Q0 -150 56 -64Z", colour, "#4a1020", 3) .. spot(-22, -80, 8, 6, "#fff") .. spot(14, -92, 10, 7, "#fff")
  end
  return join({ 20, 276 }, function(x) return line(("M%d 400Q%d 200 %d 0"):format(x, x + 16, x), "#3a3024", 46) .. spot(x, 30, 110, 64, "#1c7a4a") end) .. tile.stars(24, "#f4ffb0")
    .. tile.floor(96, "#1f6a44") .. at(140, 330, 1.6, toadstool "#f0483a") .. at(226, 340, 0.8, toadstool "#b06bff") .. at(66, 344, 0.65, toadstool "#ffb02e")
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
