return {
  type = 15, name = "海底派对", firstGate = 52,
  row = { gun_min_bet = 1000, recommendation_gold_min = 0, initiative_gold_min = 0, is_recommend = 0 },
}
