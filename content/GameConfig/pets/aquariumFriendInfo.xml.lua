return require("ini").rows("day_", {
  { "prop_id", "prop_num" }, { 386, 5 }, { 0, 500 }, { 386, 10 }, { 0, 1000 }, { 387, 5 }, { 431, 3 }, { 1, 5 },
})
