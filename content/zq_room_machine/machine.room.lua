local draw = require "fish_art"
local ink = require "ink"
local parades = require "parades"
local tile = require "tile_art"
local line, at, join = draw.line, tile.at, tile.join

local TYRANT = 1290

local function scenery()
  local function gear(x, y, size, colour, degrees)
    local teeth = ink.fan(10, ink.metal("M50 -14L78 -9V9L50 14Z", colour))
    return at(x, y, size, (teeth .. ink.metal(ink.oval(0, 0, 60), colour) .. ink.metal(ink.oval(0, 0, 34), "#2a3c5c")).svg .. draw.glow(0, 0, 34, "#5ff5ff"), degrees)
  end
  local plates = join(7, function(i) return line(("M%d 330L%d 410"):format(i * 42 - 20, i * 76 - 156), "#5ff5ff", 2, 0.5) end) .. line("M0 346H296M0 370H296", "#5ff5ff", 2, 0.5)
  return gear(244, 92, 0.9, "#6a8cb0") .. gear(44, 122, 0.78, "#e8a83a", 12) .. gear(262, 250, 0.6, "#e8a83a", 8) .. gear(26, 262, 0.62, "#6a8cb0", 4) .. tile.floor(84, "#1c3050") .. plates
    .. tile.boss(TYRANT, 148, 208, 290, 262, "#8ff8ff")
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
