-- The tutorial goes on at the step at which the player has left it, and one who knows the game skips it.
local steps = require "steps"

local function awaitRoom() drive.await(function() return drive.scene() == "ZQ_Game_2D" and ZQ_GlobalData.canChangeScence == 1 end, 60) end
local function awaitRealRoom()
  drive.await(function() return ZQ_GlobalData.g_bIsLeaveNewerGuide end, 30)
  drive.wait(0.5)
  awaitRoom()
end

Settings.Set("start_with_tutorial", "1")
steps.toLoginScreen()
drive.press "guest_btn"
drive.await(function() return drive.shows "NextBtn_Spr" end, 60)
drive.wait(1)
drive.press "NextBtn_Spr"
drive.await(function() return drive.shows "root/Content_Label" end, 40)
drive.pointer(700, 300, true)
drive.await(function() return drive.shows "ClickBtn_Tex" end, 90)
drive.pointer(700, 300, false)

steps.backToLogin()
drive.press "guest_btn"
drive.await(function() return drive.shows "ClickBtn_Tex" end, 60) -- the fairy dragon comes again
assert(GDUtil.GamePlayerNode():GetGold() == 30 and not drive.shows "NextBtn_Spr")
drive.wait(1)
steps.picture "tutorial_resumed"
GDUtil.GamePlayerNode():SetGold(12)
drive.press "ClickBtn_Tex"
drive.pointer(700, 300, true) -- who fires all the time still has gold when the dragon can be caught
drive.await(function() return drive.shows "total_num" end, 60)
drive.pointer(700, 300, false)

steps.backToLogin()
Settings.Set("start_with_tutorial", "0")
steps.register("veteran01", "secret12")
assert(not ZQ_GlobalData.s_bNeedNewerGuide, "one account's tutorial has come to another")

steps.backToLogin()
Settings.Set("start_with_tutorial", "1")
steps.sendRegistration("expert01", "secret12")
drive.await(function() return drive.shows "CancelBtn_Spr" end, 60)
drive.wait(1)
drive.press "CancelBtn_Spr"
awaitRealRoom()
drive.wait(2)
local account = server.ledger "expert01"
assert(account.gold == 1623 and account.props[310] == 10, "the choice has changed the award")
steps.leave_room()
