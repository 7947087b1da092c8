-- Walks through the rooms twice, and plays in each: alone at a near seat, by the lobby's tiles, and then at a far
-- seat opposite two others, by the list of rooms.
local steps = require "steps"
local room = require "room"

local NEWCOMERS, CHOSEN_TABLE, ENERGY = 4, 10, 2
-- With a fish of each room that has more to it than most: a group, an egg, a giant.
local ROOMS = { { 5, 49 }, { 7, 241 }, { 18, 354 }, { 25, 1578 }, { 6, 331 }, { 26, 572 }, { 27, 378 }, { 28, 387 }, { 29, 69 }, { CHOSEN_TABLE, 342 },
  { 11, 414 }, { 19, 1030 }, { 13, 617 }, { 14, 178 }, { 15, 843 }, { 17, 1220 } }

local function balance(who) return server.ledger(who)[ZQ_GlobalData.IsEnergyRoom() and "energy" or "gold"] end

local function play(roomType, seat)
  drive.wait(1) -- input comes back a moment after the loading screen has gone
  local me = ZQ_GlobalData.m_iUserId
  assert((GDUtil.GamePlayerNode().m_iTableNumExtra >= 2) == (seat == "far"), "the player has the wrong seat")
  local before, hasPaid = balance(me), false
  for _, x in ipairs { 300, 640, 980 } do
    drive.pointer(x, 300, true)
    drive.wait(0.8)
    hasPaid = hasPaid or balance(me) ~= before
  end
  steps.picture(("room_%d_%s"):format(roomType, seat))
  drive.pointer(640, 300, false)
  assert(hasPaid, "no shot was paid for in room " .. roomType)
  room.settle(me)
end

local function guest(i, roomType) return ("guest%dof%d"):format(i, roomType) end

local function seatTwoOthers(roomType)
  for i = 1, 2 do server.seat(guest(i, roomType), roomType) end
end

local function startWith(bet, gold)
  Settings.Set("start_gun_bet", tostring(bet))
  Settings.Set("start_gold", tostring(gold))
  steps.register("walker" .. bet, "secret12")
end

server.seed(12)
startWith(20, 20000)
steps.enter_room(NEWCOMERS)
play(NEWCOMERS, "near")
steps.leave_room()
seatTwoOthers(NEWCOMERS)
steps.enter_room(NEWCOMERS)
play(NEWCOMERS, "far")
steps.leave_room()
steps.backToLogin()

startWith(2000, 5000000)
server.grant(ZQ_GlobalData.m_iUserId, ENERGY, 5000000)
for _, stop in ipairs(ROOMS) do
  steps.enter_room(stop[1])
  play(stop[1], "near")
  steps.leave_room()
end

for i, stop in ipairs(ROOMS) do
  seatTwoOthers(stop[1])
  if stop[1] == CHOSEN_TABLE then steps.leave_room() end
  if i == 1 or stop[1] == CHOSEN_TABLE then steps.enter_room(stop[1]) else steps.switch_room(stop[1]) end
  play(stop[1], "far")
  for i = 1, 2 do server.let_play(guest(i, stop[1]), false) end -- or they might catch it first
  room.catch(stop[2])
end
