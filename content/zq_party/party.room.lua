local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local shape, line, spot, at, join = draw.shape, draw.line, draw.spot, tile.at, tile.join

local function scenery()
  local function balloon(colour) return line("M0 34Q-10 80 4 130", "#fff", 1.5) .. spot(0, 0, 28, 34, colour) .. spot(-9, -12, 7, 10, "#fff", 0.5) end
  local mirrors = join(36, function(i) return shape(("M%d %dh18v18h-18Z"):format(i % 6 * 20 - 59, (i - 1) // 6 * 20 - 59), ({ "#fff", "#8ff0ff", "#c8b0f0", "#ffb0e8", "#e8f0ff" })[i * 7 % 5 + 1]) end)
  return tile.stars(30, "#fff3b0") .. line("M148 0V130", "#fff", 2) .. draw.glow(148, 180, 110, "#8ff0ff") .. at(148, 180, 1, spot(0, 0, 58, 58, "#40308c") .. draw.within("M-56 0a56 56 0 1 1 0 0.1Z", mirrors))
    .. tile.floor(84, "#28106a") .. at(50, 230, 1, balloon "#ffd24a", -8) .. at(248, 214, 1, balloon "#ff5a7a", 8) .. at(218, 276, 0.8, balloon "#4fe08a")
end

return {
  type = 15, name = "海底派对", firstGate = 52,
  row = { gun_min_bet = 1000, gun_max_bet = 10000, is_choose = 1, recommendation_gold_min = 0, initiative_gold_min = 0, is_recommend = 0 },
  tile = { water = { "#ffc0f0", "#a84ae8", "#301080" }, scenery = scenery },
  -- The dance floor and the lagoon take turns whatever the stage: see stage.family.lua.
  stages = {
    { parade = parades.wheels { { 856, 810, 821 }, { 847, 819, 808 } } },
    { parade = parades.figure({
      "....ssssssss",
      "....ssssssss",
      "....p......p",
      "....p......p",
      "....p......p",
      ".ccpp...ccpp",
      "cccc...cccc.",
      ".cc.....cc..",
    }, { s = 821, p = 808, c = 822 }) },
    { parade = parades.whirl { 821, 808, 822, 801 } },
  },
}
