local draw = require "fish_art"
local ink = require "ink"
local parades = require "parades"
local tile = require "tile_art"
local shape, line, spot, at, join = draw.shape, draw.line, draw.spot, tile.at, tile.join

local OPERA_WHALE = 890
local NEON = { "#ffd24a", "#ff5aa8", "#5ff5ff", "#b06bff", "#8aff6a" }

local function scenery()
  local function balloon(x, y, colour) return line(("M%g %gq-10 50 4 100"):format(x, y), "#fff", 1.5) .. at(x, y, 1, ink.solid("M0 -36Q30 -34 28 -2Q22 26 0 34Q-22 26 -28 -2Q-30 -34 0 -36Z", colour, ink.spot(-10, -14, 6, 10, "#ffffff", 0.8)).svg) end
  local mirrors = join(36, function(i) return shape(("M%d %dh18v18h-18Z"):format(i % 6 * 20 - 59, (i - 1) // 6 * 20 - 59), ({ "#fff", "#8ff0ff", "#c8b0f0", "#ffb0e8", "#e8f0ff" })[i * 7 % 5 + 1]) end)
  local beams = join(NEON, function(colour, i) return shape(("M148 78L%d 410H%dZ"):format(i * 100 - 210, i * 100 - 130), colour, 'opacity="0.3"') end)
  local dancefloor = join(4, function(row) return join(9, function(i)
    local top, bottom = 306 + row * row * 5, 306 + (row + 1) ^ 2 * 5
    local function x(column, y) return 148 + (column - 5.5) * (y - 250) * 0.62 end
    return shape(("M%g %gL%g %gL%g %gL%g %gZ"):format(x(i, top), top, x(i + 1, top), top, x(i + 1, bottom), bottom, x(i, bottom), bottom), NEON[(i + row * 2) % 5 + 1], 'opacity="0.8" stroke="#301080" stroke-width="2"')
  end) end)
  return tile.stars(30, "#fff3b0") .. shape("M0 308H296V410H0Z", "#301080") .. dancefloor .. beams .. draw.glow(148, 78, 100, "#8ff0ff") .. at(148, 78, 0.72, spot(0, 0, 58, 58, "#40308c") .. draw.within("M-56 0a56 56 0 1 1 0 0.1Z", mirrors))
    .. balloon(38, 96, "#ff5a7a") .. balloon(262, 92, "#ffc02e") .. tile.boss(OPERA_WHALE, 148, 222, 272, 380, "#ff9af0")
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
