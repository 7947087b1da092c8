-- What the strategists of water and of thunder share among the fish.

local figure = require "figure"

-- His class stands him 10.7 units up the table, for a camera that looks at a slant. Only the length of his track counts,
-- also for the older classes that scripts may give him.
return function(spec)
  local fish = { rooms = { 28 }, comes = "sent", announced = "banner", size = 1.05, offset = { 0, 0, -11.2 }, animator = {},
    clips = { "appear0", "swim0", "standby0", standby1 = "cast", "leave0" }, tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 1 / 45 } } },
    row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 100, LocalTrackFish = true } }
  for member, value in pairs(spec) do fish[member] = value end
  return figure.fish(fish)
end
