-- The fish of the pay table, where small ones are smaller, and special ones and bosses have more room.
local entries = require "fish_entries"

return require("fish_icons").stills("NewTaskFish", function(fish)
  -- A lower picture of a boss would be enlarged beyond its card. Power rooms list bosses as special.
  if entries.isListed(fish, "boss") then return 360, 168, 188 end
  if entries.isListed(fish, "special") then return 360, 168 end
  return math.min(60 + fish.length * 0.75, 210), 120
end)
