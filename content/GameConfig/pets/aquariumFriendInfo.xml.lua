-- The ten awards of each day's draw, in the order of the wheel. They grow with the day, and no two of a day are alike.
local ini = require "ini"

local GOLD, GEMS, FOOD, FISH_MONEY = 0, 1, 386, 431
local FIRST_MATERIAL, MATERIALS, MOONSTONE = 411, 5, 433
local SILVER_WARHEAD, GOLD_WARHEAD = 607, 608

return table.concat(each(7, function(day)
  local awards = {
    { FISH_MONEY, 200 + 100 * day },
    { FIRST_MATERIAL + day % MATERIALS, 2 + day // 2 },
    { GOLD, 1000 * day },
    { FOOD, 10 + 5 * day },
    { day < 7 and SILVER_WARHEAD or GOLD_WARHEAD, 1 },
    { FISH_MONEY, 600 + 200 * day },
    { MOONSTONE + day // 2, 1 },
    { GEMS, 2 + day },
    { FIRST_MATERIAL + (day + 2) % MATERIALS, 3 + day // 2 },
    { GOLD, 3000 * day },
  }
  return ini.section("day_" .. day, {
    prop_id = each(awards, function(award) return award[1] end),
    prop_num = each(awards, function(award) return award[2] end),
  })
end))
