local art = require "art"
local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local shape, spot, join, inked = draw.shape, draw.spot, tile.join, tile.inked

local function scenery()
  local flags = join(7, function(i) return shape(("M%d %gh34l-17 40Z"):format(i * 40 - 30, 60 - (i - 4) ^ 2 * 3), ({ "#f0483a", "#ffd24a", "#4fc62e" })[i % 3 + 1]) end)
  return flags .. tile.stars(12, "#fff") .. inked("M104 90H140L156 190H136ZM192 90H156L140 190H160Z", "#f0483a", "#7a1410") .. spot(148, 222, 58, 58, "#4a5a78") .. spot(148, 222, 54, 54, "#e4edf8")
    .. inked(art.starPath(148, 224, 38, 16, 5), "#8fd0ff", "#4a5a78") .. tile.floor(84, "#1048a8")
end

return {
  type = 8, name = "免费赛", firstGate = 34,
  row = { gun_min_bet = 1, gun_max_bet = 1, recommendation_gold_min = 0, initiative_gold_min = 0, is_recommend = 0 },
  tile = { water = { "#d8f8ff", "#3ab0f5", "#1458c8" }, scenery = scenery },
  music = "bgm_free_match", guests = { 1, 8, 6, 7, 9, 38, 43, 46 },
  stages = {
    { floor = { picture = "bg_pool_lanes_png", light = "#ffffff30", motes = "#ffffff" },
      parade = parades.escort(24, { 43, 46, 26, 20 }) },
    { floor = { picture = "bg_pool_ring_png", light = "#ffffff30", motes = "#ffffff" },
      parade = parades.court(72, 22, 21) },
  },
}
