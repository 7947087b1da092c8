-- The king kong pays its least, a middling and its greatest prize, and then a stand-in's.
local steps = require "steps"
local room = require "room"

local ROOM, KING_KONG, COMPANION = 14, 790, "captain1"

Settings.Set("start_gun_bet", "2000")
Settings.Set("start_gold", "3000000")
steps.guest()
server.seat(COMPANION, ROOM)
server.let_play(COMPANION, false)
steps.enter_room(ROOM)

for _, prize in ipairs { "least", "any", "greatest" } do room.catch(KING_KONG, prize) end
assert(server.ledger(ZQ_GlobalData.m_iUserId).gold > 20000000, "the greatest prize is thousands of bets")

room.catch(KING_KONG, "any", COMPANION)
assert(drive.errors() == 0)
