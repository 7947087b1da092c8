-- Automatic fire goes on behind a window that the player has opened, but rests while his own show covers the button that
-- stops it, and behind a window that can't be closed, and then goes on by itself.
local room = require "room"
local steps = require "steps"

local THOR = 1517
local SIX_POINTS = 12201

local function shotsIn(seconds)
  local before = GDUtil.GamePlayerNode().iTotalShotNum
  drive.wait(seconds)
  return GDUtil.GamePlayerNode().iTotalShotNum - before
end

Settings.Set("start_gun_bet", "500")
Settings.Set("start_gold", "1000000")
steps.guest()
steps.enter_room(11)
drive.press "auto_btn"
steps.menu "fish_table_btn"
drive.wait(1)
assert(shotsIn(2) > 0, "it stops behind the pay table")
drive.key "Back"
drive.wait(1)

server.delay(5)
steps.menu "rechare_btn"
drive.await(function() return drive.shows "ZQ_SimpleTipsPanel" end)
assert(shotsIn(2) == 0, "it fires while the shop is awaited")
server.delay(0)
drive.await(function() return drive.shows "ZQ_LuaFirstChargePanel" end)
assert(shotsIn(2) > 0, "it stops behind the offer")
steps.decline_offers()

ZQ_UIMediator.Instance():InfullPanel():OnInfull(SIX_POINTS)
drive.await(function() return drive.shows "ZQ_QRcodePanel" end)
drive.press "ZQ_QRcodePanel/close_btn"
ZQ_GunContain.m_Instance:SetPauseFire(false) -- as the end of a split does
assert(shotsIn(2) == 0, "it fires behind an order")
steps.awaitAlert "充值失败"
drive.press "alert_cance_top_btn"
drive.wait(1)
assert(shotsIn(2) > 0, "it doesn't go on after an order")

room.shoot(THOR, "greatest")
drive.await(function() return drive.shows "ZQ_ThorPanel" end, 30)
drive.wait(0.5)
assert(shotsIn(3) == 0, "it fires behind the board")
room.sitThroughShows()
drive.wait(5) -- the sum flies to the seat
assert(shotsIn(2) > 0, "it doesn't go on")
drive.press "auto_btn"
room.settle(ZQ_GlobalData.m_iUserId)
