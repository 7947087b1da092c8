-- Every fish, by its id. Whoever needs only one requires its file instead: `require "clownfish.fish"`.

local kinds = {}
for _, fish in ipairs(gather "fish") do
  assert(not kinds[fish.id], ("the id %d is that of two fish"):format(fish.id))
  kinds[fish.id] = fish
end
return kinds
