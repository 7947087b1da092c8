-- The god of wealth blesses the player and a companion in his room: the bet is locked, leaving asks first, and the wheel
-- tells at the end what it has brought.
local steps = require "steps"
local room = require "room"

local TREASURY = 29

local function isBlessed() return ZQ_GlobalData.g_iHBRState > 0 end

local function bless(who, kind)
  server.bless(who, kind)
  drive.await(isBlessed)
  drive.await(function() return drive.shows("ZQ_BlessingBanner/kind" .. kind) end)
  drive.wait(1.2)
  steps.picture("blessing_" .. kind)
end

Settings.Set("start_gun_bet", "2000")
Settings.Set("start_gold", "5000000")
steps.guest()
local me = ZQ_GlobalData.m_iUserId
server.seat("companion", TREASURY)
steps.enter_room(TREASURY)
drive.wait(1)
assert(drive.shows "ZQ_BlessingGauge/saved", "nothing tells of the blessing to come")
server.bless("companion", 2)
bless(me, 1)

drive.press "change_bet_btn"
drive.wait(0.3)
assert(not drive.shows "gunBetSelect", "the bet can still be changed")
drive.key "Back"
drive.wait(0.5)
assert(drive.text("ZQ_AlertPanel/messageContent"):find "财神驾到", "leaving doesn't warn of what is lost")
drive.press "alert_confirm_btn"
drive.pointer(640, 300, true)
drive.await(function() return not isBlessed() end, 40)
drive.pointer(640, 300, false)
assert(not drive.shows "ZQ_BlessingGauge/blessed", "its time is up, but still shown")
drive.await(function() return ZQ_UIMediator.Instance():ZhuanpanPanel():CheckShowZhuanPan(GDUtil.GamePlayerNode().m_iTableNumExtra) end)
steps.picture "blessing_over"
room.settle(me)

bless(me, 2)
drive.key "Back"
drive.wait(0.5)
drive.press "alert_cancel_btn"
steps.awaitLobby()
assert(not isBlessed(), "the blessing has followed the player out of its room")
steps.enter_room(TREASURY)
drive.wait(2)
assert(not isBlessed() and not drive.shows "ZQ_BlessingGauge/blessed", "a blessing outlasts its visit")
