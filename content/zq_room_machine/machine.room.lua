return {
  type = 17, name = "机械海域", firstGate = 55,
  row = { gun_min_bet = 2000, recommendation_gold_min = 0, initiative_gold_min = 0, is_recommend = 0 },
}
