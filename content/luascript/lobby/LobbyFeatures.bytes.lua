-- The module that loads the scripts of all features of the lobby, "X.lobby.lua" each. One that fails costs only itself.
return ([[
for _, name in ipairs { %s } do
  local loaded, failure = xpcall(require, debug.traceback, name)
  if not loaded then Log.Write("Error", failure) end
end
]]):format(table.concat(each(namesOf "lobby", function(name) return ("%q"):format(name) end), ", "))
