return require("ini").rows("", {
  { "award_id", "min_gold", "max_gold", "type", "speed" },
  { 1, 0, 999, 1, 1.0 },
  { 2, 1000, 4999, 2, 1.5 },
  { 3, 5000, 20000, 3, 2.0 },
})
