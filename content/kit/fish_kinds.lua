-- Every fish, by its id. Whoever needs only one requires its file instead: `require "clownfish.fish"`.

local names = namesOf "fish"
local kinds, nameOf = {}, {}
for i, fish in ipairs(gather "fish") do
  local taker = nameOf[fish.id]
  if taker then error(("%s.fish.lua and %s.fish.lua have the same id, %d"):format(taker, names[i], fish.id), 0) end
  kinds[fish.id], nameOf[fish.id] = fish, names[i]
end
return kinds
