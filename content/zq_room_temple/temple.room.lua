return {
  type = 14, name = "失落神殿", firstGate = 49,
  row = { gun_min_bet = 2000, gun_max_bet = 10000, recommendation_gold_min = 1000000, initiative_gold_min = 1000000 },
}
