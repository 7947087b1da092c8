local ini = require "ini"

-- The fairy dragon's three wheels. The last slot of each is the ingot, which is worth all the others.
local WHEELS = { { 20, 30, 40, 50, 60, 70, 80 }, { 40, 50, 60, 80, 100 }, { 100, 200 } }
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

return text .. ini.section("thorScore_300", { scores = "100|100|100_50|50|200" })
