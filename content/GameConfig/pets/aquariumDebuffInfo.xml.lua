return require("ini").rows("debuff_", { { "pet_num", "coin_debuff_percent", "exp_debuff_percent" }, { 6, 10, 10 }, { 8, 25, 25 } })
