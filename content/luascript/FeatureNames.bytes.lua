-- The module with the names of all features' scripts: of "X.lobby.lua" under `lobby`, and of "X.seat.lua" under `seat`.
local function listOf(kind)
  return ("%s = { %s }"):format(kind, table.concat(each(namesOf(kind), function(name) return ("%q"):format(name) end), ", "))
end

return ("return { %s, %s }"):format(listOf "lobby", listOf "seat")
