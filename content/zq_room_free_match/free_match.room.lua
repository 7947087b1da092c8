local art = require "art"
local draw = require "fish_art"
local ink = require "ink"
local parades = require "parades"
local tile = require "tile_art"
local shape, join = draw.shape, tile.join

local function scenery()
  local flags = join(7, function(i) return shape(("M%d %gh34l-17 40Z"):format(i * 40 - 30, 60 - (i - 4) ^ 2 * 3), ({ "#f0483a", "#ffd24a", "#4fc62e" })[i % 3 + 1]) end)
  local ribbon = ink.both(ink.solid("M-52 -150H-12L16 -40H-18Z", "#f0402e", ink.line("M-32 -150L0 -40", "#ffd24a", 7)))
  local medal = ink.metal(ink.oval(0, 22, 74), ink.GOLD) .. ink.metal(ink.oval(0, 22, 60), ink.SILVER, ink.fan(24, ink.line("M0 0V-60", "#ffffff", 3, 0.5))) .. ink.metal(art.starPath(0, 24, 44, 19, 5), "#3aa8ff")
  return flags .. draw.glow(148, 200, 150, "#bff4ff") .. tile.stars(14, "#fff") .. tile.floor(84, "#1048a8") .. ink.at(148, 190, 0, ribbon .. medal).svg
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
