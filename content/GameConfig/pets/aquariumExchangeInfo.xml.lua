return require("ini").rows("exchange_", {
  { "exchange_level", "gain_prop_id", "gain_prop_num", "cost_prop_id", "cost_prop_num" },
  { 1, 0, 2000, 431, 10 },
  { 2, 1, 10, 431, 25 },
})
