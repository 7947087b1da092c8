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
local goldOfNeighbour = neighbour():GetRealGold()
drive.await(function()
  drive.pointer(700, 300, true) -- again and again, since a press that comes before the room takes input does nothing
  drive.wait(1)
  drive.pointer(700, 300, false)
  return me.m_iResponseShotNum >= 10
end, 60)
assert(me.iTotalErrorNum == 0, "the server has refused shots")

-- Whoever leaves before the other has fired leaves him without company.
drive.await(function() return not neighbour() or neighbour():GetRealGold() ~= goldOfNeighbour end, 60)
