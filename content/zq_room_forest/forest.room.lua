return {
  type = 13, name = "精灵森林", firstGate = 46,
  row = { gun_min_bet = 1500, gun_max_bet = 10000, recommendation_gold_min = 750000, initiative_gold_min = 750000 },
}
