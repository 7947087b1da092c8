-- The two rings of coins that leap out of a reward's burst and bounce. `coin(name)` makes one.

local function ring(name, count, reach, coin)
  local tracks = each(count, function(i)
    local angle = 2 * math.pi * (i + reach / 200) / count
    local x, y = reach * math.cos(angle), reach * 0.5 * math.sin(angle)
    return { path = "coin_" .. i, property = "position", ease = "InOutSine",
             keys = { { 0, 0, 0, 0 }, { 0.25, x * 0.6, y + 90, 0 }, { 0.5, x * 0.9, y, 0 }, { 0.65, x, y + 24, 0 }, { 0.8, x, y, 0 } } }
  end)
  return node(name) {
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "leap", tracks = tracks } } },
    each(count, function(i) return coin("coin_" .. i) end),
  }
end

return function(coin) return { ring("eff_jinbi_baochu1", 6, 70, coin), ring("eff_jinbi_baochu2", 9, 140, coin) } end
