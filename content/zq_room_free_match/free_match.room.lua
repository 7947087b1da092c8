return {
  type = 8, name = "免费赛", firstGate = 34,
  row = { gun_min_bet = 1, recommendation_gold_min = 0, initiative_gold_min = 0, is_recommend = 0 },
}
