-- The fish catalogue, and the fish whose arrival is announced with the highest multiple that the notice shows.

local binaryTable = require "binary_table"
local catalogue = require "catalogue"
local entries = require "fish_entries"

local announced = catalogue.select(catalogue.fish, function(fish) return fish.announced == "banner" or fish.announced == "own" end)

return merge(
  binaryTable("fishconfig", "tbfishbaseconfig", "FishBaseConfig", each(catalogue.fish, entries.row)),
  binaryTable("fishconfig", "tbfishcomingconfig", "FishComingConfig",
    each(announced, function(fish) return { ID = fish.id, MaxBet = entries.mostPay(fish) } end)))
