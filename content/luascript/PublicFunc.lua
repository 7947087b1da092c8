-- Helpers that native code asks the scripts for.
PublicFunc = {}

-- "海底捞月" becomes "海**月", and "大海" becomes "大*". What is no valid text stays as it is.
function PublicFunc.StringMiddleWordMask(name)
  local length = utf8.len(name)
  if not length or length < 2 then return name end
  local first = name:sub(1, utf8.offset(name, 2) - 1)
  if length == 2 then return first .. "*" end
  return first .. ("*"):rep(length - 2) .. name:sub(utf8.offset(name, length))
end

-- Whether this is a build for one of the two app stores whose shop has a wing for lottery tickets.
function PublicFunc.IsRimuTolkAgentSdk() return false end

return PublicFunc
