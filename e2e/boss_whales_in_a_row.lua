-- While a whale swallows the sea, no client lets in another fish: a neighbour may catch the next whale only once he is seen.
local room = require "room"
local steps = require "steps"

local COMPANION, WHALE = "captain1", 171

steps.guest()
server.seat(COMPANION, 5)
steps.enter_room(5)
drive.wait(2)
for _ = 1, 2 do
  server.spawn(COMPANION, WHALE)
  server.doom(COMPANION, WHALE)
  drive.wait(5.75)
end
server.let_play(COMPANION, false)
room.settle(COMPANION)
