-- Whatever a boss pays by, a level that is due at its kill waits until all gold has reached the seat, and then comes once.
local steps = require "steps"
local room = require "room"

local ROOM, WINDOW = 5, "level_up/confirm_btn"
local BOSSES = { 27, 1515, 176, 1603, 175, 1527, 1550, 490 }

Settings.Set("start_gun_bet", "1000")
Settings.Set("start_gold", "1000000")
steps.guest()
steps.enter_room(ROOM)
local me = ZQ_GlobalData.m_iUserId

local wait, isCelebrating = drive.wait, false
function drive.wait(seconds)
  wait(seconds)
  assert(not (isCelebrating and drive.shows(WINDOW)), "the window lies over the show")
end

for _, boss in ipairs(BOSSES) do
  local level = server.ledger(me).level
  room.shoot(boss, "greatest")
  server.earn_level(me)
  isCelebrating = true
  room.settle(me)
  isCelebrating = false
  drive.await(function() return drive.shows(WINDOW) end, 70)
  drive.wait(1)
  drive.press(WINDOW)
  room.settle(me)
  drive.wait(5)
  assert(not drive.shows(WINDOW) and server.ledger(me).level == level + 1, "the level came again")
end
assert(drive.errors() == 0)
