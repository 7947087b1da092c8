-- Each of two strategists is shot for its least and its greatest prize, and then by a stand-in.
local steps = require "steps"
local room = require "room"

local ROOM, STRATEGISTS, COMPANION = 5, { 1586, 1587 }, "captain1"

steps.guest()
server.seat(COMPANION, ROOM)
server.let_play(COMPANION, false)
steps.enter_room(ROOM)

for _, strategist in ipairs(STRATEGISTS) do
  room.catch(strategist, "least")
  room.catch(strategist, "greatest")
  room.catch(strategist, "any", COMPANION)
end
drive.await(function() return #ZQ_FishContain.m_instance.m_listWaitDropFishInfo == 0 end)
