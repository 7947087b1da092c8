return {
  type = 11, name = "云端空战", firstGate = 40,
  row = { gun_min_bet = 400, gun_max_bet = 10000, recommendation_gold_min = 200000, initiative_gold_min = 200000 },
}
