-- Sees a room's boss pay its least, a middling and its greatest prize, and then a stand-in's.

local steps = require "steps"
local room = require "room"

local COMPANION, BET, ENERGY = "captain1", 2000, 2

return function(roomType, boss)
  Settings.Set("start_gun_bet", tostring(BET))
  Settings.Set("start_gold", "3000000")
  steps.guest()
  local me = ZQ_GlobalData.m_iUserId
  server.grant(me, ENERGY, 3000000)
  server.seat(COMPANION, roomType)
  server.let_play(COMPANION, false)
  steps.enter_room(roomType)

  for _, prize in ipairs { "least", "any", "greatest" } do room.catch(boss, prize) end
  assert(server.ledger(me)[ZQ_GlobalData.IsEnergyRoom() and "energy" or "gold"] > 10000 * BET, "the greatest prize is thousands of bets")
  room.catch(boss, "any", COMPANION)
  assert(drive.errors() == 0)
end
