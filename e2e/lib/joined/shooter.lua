-- One of the games of joined_server.lua: a newcomer who knows the game sits down, waits for company and fires.
local steps = require "steps"

steps.toLoginScreen()
drive.press "guest_btn"
drive.await(function() return drive.shows "CancelBtn_Spr" end, 60)
drive.wait(1)
drive.press "CancelBtn_Spr"
steps.awaitSeat(4, drive.find "ZQ_PlayMainPanel")

local me = GDUtil.GamePlayerNode()
local function others()
  local count = 0
  for seat = 0, 3 do
    local player = GDUtil.GameTableItem():PlayerAt(seat)
    if player and player.m_iUserID ~= me.m_iUserID then count = count + 1 end
  end
  return count
end
drive.await(function() return others() == 1 end, 60)
drive.pointer(700, 300, true)
drive.await(function() return me.m_iResponseShotNum >= 10 end, 30)
drive.pointer(700, 300, false)
assert(me.iTotalErrorNum == 0, "the server has refused shots")
drive.wait(2) -- the other may still look for company
