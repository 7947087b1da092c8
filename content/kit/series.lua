-- Numbers that look random and are the same in every build. Each user starts a series of its own, named by any texts
-- and numbers, so that a change in one place leaves all other places as they were.

return function(...)
  local state = 0
  for _, byte in ipairs { table.concat({ ... }, " "):byte(1, -1) } do state = (state * 7919 + byte) % 2147483648 end

  local series = {}
  function series.between(least, most)
    state = (state * 1103515245 + 12345) % 2147483648
    return least + (most - least) * (state // 256) / 8388608
  end
  function series.oneOf(list) return list[1 + math.floor(series.between(0, #list))] end

  -- A function that deals the items in a shuffled order, and shuffles anew when all have had their turn.
  function series.dealer(items)
    local left = {}
    return function()
      if #left == 0 then table.move(items, 1, #items, 1, left) end
      return table.remove(left, 1 + math.floor(series.between(0, #left)))
    end
  end
  return series
end
