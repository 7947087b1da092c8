local ini = require "ini"

-- The fairy dragon's three wheels. The last slot of each is the ingot, which is worth all the others.
local WHEELS = { { 20, 30, 40, 50, 60, 70, 80 }, { 40, 50, 60, 80, 120 }, { 100, 200 } }
for _, wheel in ipairs(WHEELS) do
  local sum = 0
  for _, value in ipairs(wheel) do sum = sum + value end
  wheel[#wheel + 1] = sum
end

-- For each total award, the ways to show it, divided by "_". Totals that aren't listed are shown like that of 200.
local ways = {}
for _, outer in ipairs(WHEELS[1]) do
  for _, middle in ipairs(WHEELS[2]) do
    for _, inner in ipairs(WHEELS[3]) do
      local total, way = outer + middle + inner, table.concat({ outer, middle, inner }, "|")
      ways[total] = ways[total] and ways[total] .. "_" .. way or way
    end
  end
end

local text = ini.section("scores", { scores_0 = WHEELS[1], scores_1 = WHEELS[2], scores_2 = WHEELS[3] })
for total = 10, 1000, 10 do
  if ways[total] then text = text .. ini.section("score_" .. total, { scores = ways[total] }) end
end

-- The thunder god's coins. A game goes through the first so many levels, none of which is without a coin, and turns at
-- most seven of a level, so that there is room for three skulls.
local LEVELS, MOST_COINS = { 20, 30, 50, 80, 100, 200, 500, 1000 }, 7
local FEWEST_LEVELS, LEAST_AWARD, GREATEST_AWARD = 3, 200, 8000

-- What the coins of the first levels are worth at most, besides one of each.
local mostExtra = { [0] = 0 }
for level, value in ipairs(LEVELS) do mostExtra[level] = mostExtra[level - 1] + (MOST_COINS - 1) * value end

-- Coins that add up to the total; the greater values come first. Nil when there is no such way.
local function coinsFor(total, levels)
  local counts, rest = {}, total
  for level = 1, levels do rest = rest - LEVELS[level] end
  if rest < 0 then return nil end
  local function fill(level, left)
    if level == 0 then return left == 0 end
    if left > mostExtra[level] then return false end
    for extra = math.min(MOST_COINS - 1, left // LEVELS[level]), 0, -1 do
      counts[level] = 1 + extra
      if fill(level - 1, left - extra * LEVELS[level]) then return true end
    end
    return false
  end
  if not fill(levels, rest) then return nil end
  local coins = {}
  for level = 1, levels do
    for _ = 1, counts[level] do coins[#coins + 1] = LEVELS[level] end
  end
  return table.concat(coins, "|")
end

for total = LEAST_AWARD, GREATEST_AWARD, 50 do
  local boards = {}
  for levels = FEWEST_LEVELS, #LEVELS do boards[#boards + 1] = coinsFor(total, levels) end
  if #boards > 0 then text = text .. ini.section("thorScore_" .. total, { scores = table.concat(boards, "_") }) end
end

return text
