-- hunt({ { ROOM, { BOSS, ... } }, ... }, BET): from the login on, in each room, shoots each boss for its least and its greatest
-- prize, and then lets a stand-in kill it. Each time model, counter and ledger must agree.
local steps = require "steps"
local room = require "room"

local ENERGY = 2

return function(homes, bet)
  Settings.Set("start_gun_bet", tostring(bet or 500))
  Settings.Set("start_gold", "1000000")
  steps.guest()
  server.grant(ZQ_GlobalData.m_iUserId, ENERGY, 10000000)
  for _, home in ipairs(homes) do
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
end
