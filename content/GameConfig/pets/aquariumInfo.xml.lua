-- A level's capacity is bought at its price, and the last two are what money is saved for. The newcomer's guide needs both first harvests for level 2, and a third
-- place there.
return require("ini").rows("level_", {
  { "need_exp", "capacity", "expand_price", "store_capacity" },
  { 20, 2, 0, 4 },
  { 90, 3, 100, 5 },
  { 180, 4, 250, 6 },
  { 300, 5, 500, 8 },
  { 480, 6, 800, 10 },
  { 750, 7, 1200, 12 },
  { 1100, 8, 1800, 14 },
  { 1600, 9, 2600, 16 },
  { 2300, 10, 3600, 18 },
  { 3600, 12, 6000, 22 },
  { 5500, 13, 40000, 26 },
  { 0, 15, 150000, 30 },
})
