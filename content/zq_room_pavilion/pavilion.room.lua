return {
  type = 10, name = "碧波雅座", firstGate = 19,
  row = { gun_min_bet = 200, gun_max_bet = 5000, recommendation_gold_min = 100000, initiative_gold_min = 100000, is_recommend = 0 },
}
