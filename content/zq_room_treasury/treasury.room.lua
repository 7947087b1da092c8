return {
  type = 29, name = "财神宝殿", firstGate = 31,
  row = { gun_min_bet = 800, gun_max_bet = 10000, recommendation_gold_min = 400000, initiative_gold_min = 400000 },
}
