local ini = require "ini"

-- Each level takes more gold from bonus fish, and multiplies the prizes. The first takes none, so that enough fish always
-- earn a draw, and the last is for owners of the lottery's gun.
local function levels(factors)
  local rows = { { "lott_levl", "need_gold_num", "is_special", "props_id", "props_num", "props_name" } }
  for i, factor in ipairs(factors) do
    local counts, names = { 2, 2, 5, 10, 500, 2000 }, { "锁定", "冰冻", "钻石", "钻石", "金币", "金币" }
    for k = 1, #counts do
      counts[k] = counts[k] * factor
      names[k] = names[k] .. "*" .. counts[k]
    end
    rows[i + 1] = { i - 1, (factor - factors[1]) * 5000, i == #factors and 1 or 0, { 310, 309, 1, 1, 0, 0 }, counts, names }
  end
  return rows
end

return ini.rows("lott_levl_3d_", levels { 1, 3, 5, 11, 21, 41, 81 })
  .. ini.rows("lott_levl_3d_super_", levels { 3, 11, 21, 61, 121, 241, 361 })
  .. ini.section("lott_levl_conf", { fish_num_need_first = 3, fish_num_need_min = 5, fish_num_need_max = 30, fish_num_need_add = 5 })
