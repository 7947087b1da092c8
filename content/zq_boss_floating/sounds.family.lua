-- What is heard when one of these is caught: like other fish, and unlike other bosses, they die without a show.

local catalogue = require "catalogue"
local deathSound = require "death_sound"

local CRIES = 1593 -- in a voice of its own

local files = {}
for _, fish in ipairs(catalogue.fish) do
  if fish.module == "zq_boss_floating" and fish.id ~= CRIES then files[("fishdead_%d.ogg.sound"):format(fish.id)] = deathSound(fish.maxScore) end
end
return files
