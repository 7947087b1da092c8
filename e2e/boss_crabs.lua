-- Each of the three crabs is shot for its least and its greatest prize, and then by a stand-in.
local steps = require "steps"
local room = require "room"

local ROOM, CRABS, COMPANION = 5, { 1594, 1595, 1596 }, "captain1"

steps.guest()
server.seat(COMPANION, ROOM)
server.let_play(COMPANION, false)
steps.enter_room(ROOM)

for _, crab in ipairs(CRABS) do
  room.catch(crab, "least")
  room.catch(crab, "greatest")
  room.catch(crab, "any", COMPANION)
end
drive.await(function() return #ZQ_FishContain.m_instance.m_listWaitDropFishInfo == 0 end)
