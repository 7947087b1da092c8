return require("ini").rows("level_", {
  { "need_exp", "capacity", "expand_price", "store_capacity" },
  { 100, 4, 5000, 10 },
  { 400, 6, 20000, 15 },
  { 1200, 8, 50000, 20 },
})
