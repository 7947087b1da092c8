-- The outlines of the lines that the ghost king's cards can make, for every pattern of `ZQ_GhostKingPanel`: straight pieces
-- and the corners where they meet, counted in cards from the middle of the table.

local PATTERNS = {
  { "8_0", "####" .. "####" .. "...." .. "...." }, { "8_1", "##.." .. "##.." .. "##.." .. "##.." }, { "8_2", "###." .. "###." .. "##.." .. "...." },
  { "10_0", "####" .. "####" .. ".##." .. "...." }, { "10_1", ".##." .. "####" .. "####" .. "...." }, { "10_2", "###." .. ".##." .. ".##." .. ".###" },
  { "12_0", "####" .. "####" .. "####" .. "...." }, { "12_1", ".##." .. "####" .. "####" .. ".##." }, { "12_2", "###." .. "###." .. "###." .. "###." },
  { "14_0", "####" .. "####" .. "####" .. "##.." }, { "14_1", ".###" .. "####" .. "####" .. "###." },
  { "16_0", "####" .. "####" .. "####" .. "####" },
}

local function outlineOf(name, pattern)
  local function wins(column, row) return column >= 0 and column < 4 and row >= 0 and row < 4 and pattern:sub(row * 4 + column + 1, row * 4 + column + 1) == "#" end
  local outline, known = { name = name, pieces = {}, corners = {} }, {}
  local function addCorner(x, y)
    local key = ("%g,%g"):format(x, y)
    if not known[key] then table.insert(outline.corners, { x, y }) end
    known[key] = true
  end
  -- Along one of the five lines between the cards, or beside them: a piece lies where only one of its sides has won.
  local function follow(upright, at)
    local from
    for along = 0, 4 do
      local differs = along < 4 and (upright and wins(at - 1, along) ~= wins(at, along) or not upright and wins(along, at - 1) ~= wins(along, at))
      if differs and not from then from = along end
      if from and not differs then
        local across, middle, length = at - 2, (from + along) / 2 - 2, along - from
        table.insert(outline.pieces, upright and { x = across, y = -middle, length = length, upright = true } or { x = middle, y = -across, length = length })
        for _, tip in ipairs { from - 2, along - 2 } do addCorner(upright and across or tip, upright and -tip or -across) end
        from = nil
      end
    end
  end
  for at = 0, 4 do
    follow(false, at)
    follow(true, at)
  end
  return outline
end

return each(PATTERNS, function(pattern) return outlineOf(table.unpack(pattern)) end)
