-- The fairy dragon pays its least and its greatest prize, and then a stand-in's.
local steps = require "steps"
local room = require "room"

local ROOM, FAIRY_DRAGON, COMPANION = 4, 1507, "captain1"

Settings.Set("start_gun_bet", "50") -- a higher one is too much for the newcomers' room
steps.guest()
server.seat(COMPANION, ROOM)
server.let_play(COMPANION, false)
steps.enter_room(ROOM)

for _, prize in ipairs { "least", "greatest" } do room.catch(FAIRY_DRAGON, prize) end
room.catch(FAIRY_DRAGON, "any", COMPANION)
assert(drive.errors() == 0)
