-- Each kind, for cards and lists.
local art, drawPet = require "art", require "pet_art"

local pictures = {}
for _, kind in ipairs(require "pet_kinds") do
  pictures["taskFish_" .. kind.id] = art.svg(150, 120, drawPet(kind.id, 75, 60, 0.73))
end
return pictures
