-- Runs at every start of the lobby: the place where a content update mends a client that is already out.
Bugfix_StartUp = Bugfix_StartUp or {
  -- Each is a function of the client's description that calls `ReplaceMethod`, and runs once. None is needed so far.
  fixes = {},
}

-- "<agent>_<client version>_1_<user>_<code version>_"
function Bugfix_StartUp:InitUsers(description)
  local agent, version, user, codeVersion = description:match "^(.-)_(.*)_1_(.-)_(.-)_$"
  self.client = { agent = tonumber(agent), version = version, user = tonumber(user), codeVersion = tonumber(codeVersion) }
end

function Bugfix_StartUp:StartUp()
  while #self.fixes > 0 do table.remove(self.fixes, 1)(self.client) end
end

return Bugfix_StartUp
