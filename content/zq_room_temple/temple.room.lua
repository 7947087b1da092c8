local draw = require "fish_art"
local ink = require "ink"
local parades = require "parades"
local tile = require "tile_art"
local spot, at, join = draw.spot, tile.at, tile.join

local KING_KONG = 790

local function scenery()
  local function block(left, top, width, height, colour) return ink.solid(("M%g %gh%gv%gh%gZ"):format(left, top, width, height, -width), colour) end
  local pyramid = ink.all(6, function(tier) return block(tier * 22 - 24, 330 - tier * 34, 344 - tier * 44, 34, "#c88a54") end) .. block(116, 92, 64, 36, "#d89a5e") .. ink.fill("M136 100h24v28h-24Z", "#5ff5d8")
  local column = ink.metal("M-21 0V-250H21V0Z", "#d8a468", ink.line("M-8 -250V0M8 -250V0", "#7a4c2c", 3, 0.5)) .. block(-30, -270, 60, 24, "#e8b878") .. block(-30, -12, 60, 24, "#e8b878")
  return spot(148, 120, 96, 96, "#fff6d0", 0.7) .. pyramid.svg .. tile.boss(KING_KONG, 152, 190, 290, 250, "#ffd86a") .. join({ 14, 282 }, function(x) return at(x, 352, 1, column.svg) end)
end

return {
  type = 14, name = "遗迹宫殿", firstGate = 49,
  row = { gun_min_bet = 2000, gun_max_bet = 10000, recommendation_gold_min = 1000000, initiative_gold_min = 1000000, is_choose = 1 },
  tile = { water = { "#ffe8b0", "#d8904a", "#5a3060" }, scenery = scenery },
  view = require("depth").temple, ways = require "deep_ways" (14),
  stages = {
    { parade = parades.wedges { { 717, 710 }, { 718, 711 }, { 719, 712 } } },
    { parade = parades.wheels { { 719, 712, 710 }, { 718, 713, 711 } } },
    { parade = parades.plaits(710, 711) },
  },
}
