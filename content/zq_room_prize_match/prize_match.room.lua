local parades = require "parades"

return {
  type = 9, name = "大奖赛", firstGate = 37,
  row = { gun_min_bet = 100, recommendation_gold_min = 0, initiative_gold_min = 0, is_recommend = 0, is_open = 0 },
  music = "bgm_prize_match", guests = { 4, 6, 10, 39, 40, 44, 47, 49, 50 },
  stages = {
    { floor = { picture = "bg_arena_laurel_png", light = "#c8d8ff18", motes = "#ffe07a", drift = "glimmers" },
      parade = parades.wedges { { 26, 24 }, { 20, 48 }, { 49, 12 } } },
    { floor = { picture = "bg_arena_cup_png", light = "#f0d0ff18", motes = "#ffd24a", drift = "petals" },
      parade = parades.wheels { { 61, 22, 12 }, { 68, 63, 4 } } },
  },
}
