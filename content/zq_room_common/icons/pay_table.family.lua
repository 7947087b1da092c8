-- The fish of the pay table, where small ones are smaller, and special ones and bosses have more room.
local entries = require "fish_entries"

return require("fish_icons").stills("NewTaskFish", function(fish)
  if entries.isListed(fish, "boss") then return 360, 188, 188 end -- a lower one would be enlarged beyond its card
  if entries.isListed(fish, "special") then return 360, 168 end
  return math.min(60 + fish.length * 0.75, 210), 120
end)
