-- From so many pets of one kind in the bowl, each of them yields less.
return require("ini").rows("debuff_", {
  { "pet_num", "coin_debuff_percent", "exp_debuff_percent" },
  { 4, 15, 15 },
  { 6, 30, 30 },
  { 9, 50, 50 },
})
