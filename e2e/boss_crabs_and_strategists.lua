-- In their own rooms, each crab and strategist is shot for its least and its greatest prize, and then by a stand-in.
local steps = require "steps"
local room = require "room"

local HOMES = { { 10, { 1594, 1595, 1596 } }, { 28, { 1586, 1587 } } }

Settings.Set("start_gun_bet", "500")
Settings.Set("start_gold", "1000000")
steps.guest()

for _, home in ipairs(HOMES) do
  local roomType, bosses = table.unpack(home)
  local companion = "captain" .. roomType
  steps.enter_room(roomType)
  server.seat(companion, roomType)
  server.let_play(companion, false)
  for _, boss in ipairs(bosses) do
    room.catch(boss, "least")
    room.catch(boss, "greatest")
    room.catch(boss, "any", companion)
  end
  drive.await(function() return #ZQ_FishContain.m_instance.m_listWaitDropFishInfo == 0 end)
  steps.leave_room()
end
