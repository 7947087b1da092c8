-- The newcomer's guide leads to the first offer of gold, which must be the third of level 2.
local GOLD, GEMS, SILVER_WARHEAD, FOOD, FISH_MONEY = 0, 1, 607, 386, 431
local SHELL, PEARL, STARFISH, CORAL, CONCH = 411, 412, 413, 414, 415
local MOONSTONE, SAPPHIRE, EMERALD, OCEAN_STAR = 433, 434, 435, 436

return require("ini").rows("exchange_", {
  { "exchange_level", "gain_prop_id", "gain_prop_num", "cost_prop_id", "cost_prop_num" },
  { 0, FOOD, 20, { SHELL }, { 3 } },
  { 0, FISH_MONEY, 500, { SHELL, PEARL }, { 3, 3 } },
  { 0, SAPPHIRE, 1, { MOONSTONE, STARFISH }, { 2, 4 } },
  { 0, EMERALD, 1, { SAPPHIRE, CONCH }, { 2, 4 } },
  { 1, 171, 1, { MOONSTONE, PEARL, STARFISH }, { 2, 8, 6 } },
  { 1, 163, 1, { SAPPHIRE, CORAL, CONCH }, { 3, 8, 6 } },
  { 1, GEMS, 20, { SAPPHIRE, CORAL }, { 2, 10 } },
  { 2, 181, 1, { EMERALD, PEARL, CORAL }, { 3, 20, 15 } },
  { 2, 165, 1, { OCEAN_STAR, EMERALD, CONCH }, { 2, 4, 20 } },
  { 2, GOLD, 50000, { MOONSTONE, SHELL, PEARL }, { 5, 20, 15 } },
  { 2, SILVER_WARHEAD, 1, { OCEAN_STAR, SAPPHIRE, STARFISH }, { 2, 5, 25 } },
})
