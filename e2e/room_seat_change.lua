-- A seat changes hands while the fish socket still brings the shots and wins of the player before.
local steps = require "steps"
local room = require "room"

local COMPANION = "captain1"

steps.guest()
server.seat(COMPANION, 5)
steps.enter_room(5)

for _ = 1, 25 do
  server.delay(0.8)
  drive.wait(2)
  server.delay(0)
  server.unseat(COMPANION)
  drive.wait(0.05)
  server.seat(COMPANION, 5)
  drive.wait(1)
  drive.key("Space") -- an idle player is sent away
end

server.let_play(COMPANION, false)
drive.wait(15)
assert(not room.differenceFromLedger(COMPANION), room.differenceFromLedger(COMPANION))
