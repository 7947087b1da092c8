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

-- A section for each row, named `head` and its number. The first row names the columns' keys.
function ini.rows(head, rows, firstNumber)
  local text = ""
  for i = 2, #rows do
    local values = {}
    for column, key in ipairs(rows[1]) do values[key] = rows[i][column] end
    text = text .. ini.section(head .. (i - 2 + (firstNumber or 1)), values)
  end
  return text
end

return ini
