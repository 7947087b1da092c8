-- One of the games of joined_server.lua: a newcomer who knows the game sits down, waits for company and fires.
local steps = require "steps"

steps.toLoginScreen()
drive.press "guest_btn"
drive.await(function() return drive.shows "CancelBtn_Spr" end, 60)
drive.wait(1)
drive.press "CancelBtn_Spr"
steps.awaitSeat(4, drive.find "ZQ_PlayMainPanel")

local me = GDUtil.GamePlayerNode()
local function neighbour()
  for seat = 0, 3 do
    local player = GDUtil.GameTableItem():PlayerAt(seat)
    if player and player.m_iUserID ~= me.m_iUserID then return player end
  end
end
drive.await(neighbour, 60)
drive.wait(1) -- input comes back a moment after the loading screen has gone
local goldOfNeighbour = neighbour():GetRealGold()
drive.pointer(700, 300, true)
drive.await(function() return me.m_iResponseShotNum >= 10 end, 60)
drive.pointer(700, 300, false)
assert(me.iTotalErrorNum == 0, "the server has refused shots")

-- Whoever leaves before the other has fired leaves him without company.
drive.await(function() return not neighbour() or neighbour():GetRealGold() ~= goldOfNeighbour end, 60)
