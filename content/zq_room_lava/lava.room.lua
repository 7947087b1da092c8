return {
  type = 19, name = "熔岩火海", firstGate = 43,
  row = { gun_min_bet = 1000, gun_max_bet = 10000, recommendation_gold_min = 500000, initiative_gold_min = 500000 },
}
