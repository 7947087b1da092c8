local art = require "art"
local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local shape, line, at, inked = draw.shape, draw.line, tile.at, tile.inked

local function scenery()
  local cup = line("M-50 -70H-84Q-84 -14 -40 -6M50 -70H84Q84 -14 40 -6", "#e8931c", 11) .. inked("M-58 -90H58Q58 10 12 28V62H44V88H-44V62H-12V28Q-58 10 -58 -90Z", "url(#gold)", "#6b3505", 3)
  return draw.glow(148, 190, 130, "#ffd24a") .. tile.stars(24, "#fff3b0") .. tile.floor(110, "#1c0c5c") .. at(148, 214, 1, cup .. shape(art.starPath(0, -40, 28, 12, 5), "#f0483a"))
end

return {
  type = 9, name = "大奖赛", firstGate = 37,
  row = { gun_min_bet = 100, recommendation_gold_min = 0, initiative_gold_min = 0, is_recommend = 0 },
  tile = { water = { "#ffe0ff", "#8a4ae8", "#28107a" }, scenery = scenery },
  music = "bgm_prize_match", guests = { 4, 6, 10, 39, 40, 44, 47, 49, 50 },
  stages = {
    { floor = { picture = "bg_arena_laurel_png", light = "#c8d8ff18", motes = "#ffe07a", drift = "glimmers" },
      parade = parades.wedges { { 26, 24 }, { 20, 48 }, { 49, 12 } } },
    { floor = { picture = "bg_arena_cup_png", light = "#f0d0ff18", motes = "#ffd24a", drift = "petals" },
      parade = parades.wheels { { 61, 22, 12 }, { 68, 63, 4 } } },
  },
}
