-- The wheel fish pays its least, a middling and its greatest prize, and then a stand-in's.
local steps = require "steps"
local room = require "room"

local ROOM, WHEEL_FISH, COMPANION = 5, 178, "captain1"

steps.guest()
server.seat(COMPANION, ROOM)
server.let_play(COMPANION, false)
steps.enter_room(ROOM)

local me = ZQ_GlobalData.m_iUserId
for _, prize in ipairs { "least", "any", "greatest" } do room.catch(WHEEL_FISH, prize) end
assert(server.ledger(me).gold > 130000, "the greatest prize is thousands of bets")

room.catch(WHEEL_FISH, "any", COMPANION)
assert(not drive.shows "wait_text", "the companion's marker stays")
assert(drive.errors() == 0)
