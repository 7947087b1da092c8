-- The module that loads the scripts of all features of the lobby, "X.lobby.lua" each.
return table.concat(each(namesOf "lobby", function(name) return ('require "%s"\n'):format(name) end))
