local parades = require "parades"

return {
  type = 10, name = "碧波雅座", firstGate = 19,
  row = { gun_min_bet = 200, gun_max_bet = 5000, recommendation_gold_min = 100000, initiative_gold_min = 100000, is_recommend = 0, is_choose = 1 },
  music = "bgm_pavilion", guests = { 14, 41, 7 },
  stages = {
    { floor = { picture = "bg_pond_summer_png", light = "#e8fff028", motes = "#ffc0dc", drift = "petals" },
      parade = parades.court(69, 341, 335) },
    { floor = { picture = "bg_pond_autumn_png", light = "#ffe8b020", motes = "#ff8a2e", drift = "leaves" },
      parade = parades.plaits(335, 336) },
    { floor = { picture = "bg_pond_lanterns_png", light = "#a8d0ff18", motes = "#ffd88a", drift = "glimmers" },
      parade = parades.whirl { 335, 340, 341, 336 } },
  },
}
