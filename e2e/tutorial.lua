-- A new account plays the whole tutorial by presses, and comes to the newcomers' room with its own gold and the award.
local steps = require "steps"
local room = require "room"

Settings.Set("start_with_tutorial", "1")
steps.toLoginScreen()
drive.press "guest_btn"
drive.await(function() return drive.shows "NextBtn_Spr" end, 60)
drive.wait(1)
steps.picture "tutorial_1_welcome"
drive.press "NextBtn_Spr"
drive.await(function() return drive.shows "root/Content_Label" end, 40)
drive.wait(0.6)
steps.picture "tutorial_2_fire"
drive.pointer(700, 300, true)
drive.await(function() return not drive.shows "root/Content_Label" end, 60)
steps.picture "tutorial_2_first_fish"
drive.await(function() return drive.shows "ClickBtn_Tex" end, 60)
drive.pointer(700, 300, false)
drive.wait(1)
steps.picture "tutorial_3_lock"
drive.press "ClickBtn_Tex"
drive.await(function() return not drive.shows "ClickBtn_Tex" end)
drive.pointer(700, 300, true)
drive.await(function() return drive.shows "total_num" end, 60)
drive.pointer(700, 300, false)
drive.wait(1)
steps.picture "tutorial_3_wheel"
drive.wait(6)
steps.picture "tutorial_3_wheel_2"
drive.await(function() return drive.shows "ClickBtn_Tex" end, 60)
drive.wait(1)
steps.picture "tutorial_4_bet"
drive.press "ClickBtn_Tex"
drive.await(function() return not drive.shows "ClickBtn_Tex" end)
drive.wait(0.6)
steps.picture "tutorial_4_unlocked"
drive.await(function() return drive.shows "ClickBtn_Tex" end, 60)
drive.wait(1)
steps.picture "tutorial_5_frenzy"
drive.press "ClickBtn_Tex"
drive.await(function() return not drive.shows "ClickBtn_Tex" end)
drive.pointer(700, 300, true)
drive.wait(2)
steps.picture "tutorial_5_fight"
drive.wait(14)
steps.picture "tutorial_5_blast"
drive.await(function() return drive.shows "guide_btn_lqjl" end, 90)
drive.pointer(700, 300, false)
drive.wait(1)
steps.picture "tutorial_6_award"
drive.press "guide_btn_lqjl"
drive.await(function() return drive.shows "ZQ_NewGetAwardPanel" end)
drive.wait(1)
drive.press "ZQ_NewGetAwardPanel/confirm_btn"
local practice = ZQ_UIMediator.Instance():PlayMainPanel()
drive.await(function() return not IsAlive(practice) end, 30)
drive.wait(0.1)
drive.await(function() return ZQ_GlobalData.canChangeScence == 1 and ZQ_GlobalData.m_serverRoomType == 4 end, 60)
drive.wait(2)
steps.picture "tutorial_7_room"
local me = ZQ_GlobalData.m_iUserId
local account = server.ledger(me)
assert(account.gold == 1623 and account.props[309] == 10 and account.props[310] == 10, "the promise isn't kept")
room.settle(me)
steps.leave_room()
drive.wait(2)
assert(drive.scene() == "ZQ_Lobby")
steps.backToLogin()
steps.guest()
assert(drive.scene() == "ZQ_Lobby", "the tutorial has come a second time")
