-- What the strategists of water and of thunder share among the fish.

local figure = require "figure"

-- His class stands him far up the table, for a camera that looks at a slant. The older ones that scripts may give him do
-- too, and one of them farther still, so `squeeze` drops that height. Only the length of his track counts.
return function(spec)
  local fish = { rooms = { 28 }, comes = "sent", announced = "banner", size = 1.05, squeeze = { 1, 1, 0 }, offset = { 0, 0, -0.3 }, animator = {},
    clips = { "appear0", "swim0", "standby0", standby1 = "cast", "leave0" }, tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 1 / 45 } } },
    row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 100, LocalTrackFish = true } }
  for member, value in pairs(spec) do fish[member] = value end
  return figure.fish(fish)
end
