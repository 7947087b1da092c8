local parades = require "parades"

return {
  type = 8, name = "免费赛", firstGate = 34,
  row = { gun_min_bet = 1, gun_max_bet = 1, recommendation_gold_min = 0, initiative_gold_min = 0, is_recommend = 0, is_open = 0 },
  music = "bgm_free_match", guests = { 1, 5, 6, 7, 9, 38, 43, 46 },
  stages = {
    { floor = { picture = "bg_pool_lanes_png", light = "#ffffff30", motes = "#ffffff" },
      parade = parades.escort(24, { 43, 46, 26, 20 }) },
    { floor = { picture = "bg_pool_ring_png", light = "#ffffff30", motes = "#ffffff" },
      parade = parades.court(72, 22, 21) },
  },
}
