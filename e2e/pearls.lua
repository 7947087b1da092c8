-- The mussel's five pearls all come to rest in the three shells. Whoever is cut off or changes rooms in the middle of the game has
-- had the win since the kill.
local steps, room = require "steps", require "room"

local MUSSEL, BET, LEAST_PRIZE = 1601, 500, 100

Settings.Set("start_gun_bet", tostring(BET))
Settings.Set("start_gold", "1000000")
steps.guest()
local me = ZQ_GlobalData.m_iUserId

local function pearlsInShells()
  local count = 0
  for shell = 1, 3 do
    for pearl = 1, 2 do count = count + (drive.find(("reef/shell%d/whole/pearl%d"):format(shell, pearl)):ActiveSelf() and 1 or 0) end
  end
  return count
end

local function begin()
  local gold = server.ledger(me).gold
  room.shoot(MUSSEL, "least")
  drive.await(function() return drive.find "reef/mussel" end, 20)
  assert(server.ledger(me).gold > gold + LEAST_PRIZE // 2 * BET, "the win isn't booked") -- the rest may have gone for shots
  drive.await(function() return pearlsInShells() == 2 end, 20)
end

steps.enter_room(5)
begin()
drive.await(function() return pearlsInShells() == 5 end, 20)
room.settle(me)
begin() -- the same stage again, from empty shells
local gold = server.ledger(me).gold
steps.switch_room(6)
assert(server.ledger(me).gold == gold, "the change of rooms has cost something")
assert(not room.differenceFromLedger(me))
steps.leave_room()

steps.enter_room(5)
begin()
gold = server.ledger(me).gold
steps.cutOff()
assert(server.ledger(me).gold == gold, "the cut has cost something")
