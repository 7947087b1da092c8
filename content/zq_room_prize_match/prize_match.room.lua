return {
  type = 9, name = "大奖赛", firstGate = 37,
  row = { gun_min_bet = 100, recommendation_gold_min = 0, initiative_gold_min = 0, is_recommend = 0 },
}
