-- The flame kylin's four explosions pay what its panel takes to the seat. One that dies during another's rain pays too.
local hunt = require "hunt"
local room = require "room"
local steps = require "steps"

local ROOM, KYLIN, COMPANION = 10, 173, "latecomer"

hunt { { ROOM, { KYLIN } } }

steps.enter_room(ROOM)
server.seat(COMPANION, ROOM)
server.let_play(COMPANION, false)
drive.await(function() return server.spawn(ZQ_GlobalData.m_iUserId, KYLIN) end, 60)
drive.wait(2)
server.doom(COMPANION, KYLIN, "any")
server.let_play(COMPANION, true)
drive.await(function() return not server.doomed(COMPANION, KYLIN) end, 30)
server.let_play(COMPANION, false)
room.catch(KYLIN, "any")
room.settle(COMPANION)
assert(drive.errors() == 0)
