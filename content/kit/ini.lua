-- Writes the configuration's INI texts from tables, for those that would be tedious to spell out.

local ini = {}

-- A list becomes "1|2|3".
function ini.section(name, values)
  local lines = {}
  for key, value in pairs(values) do
    lines[#lines + 1] = key .. "=" .. (type(value) == "table" and table.concat(value, "|") or value) .. "\n"
  end
  table.sort(lines)
  return "[" .. name .. "]\n" .. table.concat(lines) .. "\n"
end

-- A section for each row, named `head` and its number. The first row names the columns' keys. What the game can't read
-- counts as 0, which gives goods away, so every row has a value of its column's kind; a key like "note?" may go without.
function ini.rows(head, rows, firstNumber)
  local text, kinds = "", {}
  for i = 2, #rows do
    local name, row, values = head .. (i - 2 + (firstNumber or 1)), rows[i], {}
    local function check(fine, fault, ...)
      if not fine then error(("[%s], which begins with %s: " .. fault):format(name, row[1], ...), 0) end
    end
    for column, title in ipairs(rows[1]) do
      local key, value = title:gsub("%?$", ""), row[column]
      check(value ~= nil or key ~= title, "%s is missing", key)
      kinds[key] = kinds[key] or value ~= nil and type(value)
      check(value == nil or type(value) == kinds[key], "%s is %q, and not a %s as above", key, tostring(value), kinds[key])
      values[key] = value
    end
    check(#row <= #rows[1], "there are more values than columns")
    text = text .. ini.section(name, values)
  end
  return text
end

return ini
