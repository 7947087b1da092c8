local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local spot, at, join, inked = draw.spot, tile.at, tile.join, tile.inked

local function scenery()
  local function gear(colour)
    return join(10, function(i) return at(0, 0, 1, inked("M50 -14L76 -9V9L50 14Z", colour, "#141c2c", 3), i * 36) end) .. spot(0, 0, 60, 60, "#141c2c") .. spot(0, 0, 57, 57, colour)
      .. spot(0, 0, 26, 26, "#141c2c") .. draw.glow(0, 0, 26, "#5ff5ff")
  end
  return at(240, 100, 0.7, gear "#5a7a98") .. at(56, 290, 0.75, gear "#5a7a98", 12) .. at(150, 196, 1.1, gear "#e8a83a", 8) .. tile.floor(80, "#1c2c48")
end

return {
  type = 17, name = "机械工厂", firstGate = 55,
  row = { gun_min_bet = 2000, is_choose = 1, recommendation_gold_min = 0, initiative_gold_min = 0, is_recommend = 0 },
  tile = { water = { "#b0f0f0", "#3a7a9c", "#101c38" }, scenery = scenery },
  view = require("depth").machine, ways = require "deep_ways" (17),
  stages = {
    { parade = parades.wheels { { 1217, 1212, 1210 }, { 1218, 1213, 1211 } } },
    { parade = parades.figure({ "..a..a..a..", ".bbbbbbbbb.", "abb.ccc.bba", ".bb.c.c.bb.", "abb.ccc.bba", ".bbbbbbbbb.", "..a..a..a.." }, { a = 1212, b = 1210, c = 1211 }) },
    { parade = parades.wedges { { 1216, 1210 }, { 1217, 1211 }, { 1219, 1212 } } },
  },
}
