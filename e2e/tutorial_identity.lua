-- A newcomer whose identity nobody has checked gives it in the tutorial's room, and is welcomed then.
local steps = require "steps"

Settings.Set("start_with_tutorial", "1")
steps.toLoginScreen()
drive.press "guest_btn"
drive.await(function() return ZQ_GlobalData.s_bNeedNewerGuide end, 60)
ZQ_GlobalData.identityType = 0
drive.await(function() return drive.shows "btn_commit_gift" end, 60)
drive.wait(1)
steps.picture "tutorial_0_identity"
assert(not drive.shows "NextBtn_Spr")
drive.type("input_name_gift", steps.REAL_NAME)
drive.type("input_id_gift", steps.ID_NUMBER)
drive.press "btn_commit_gift"
drive.await(function() return drive.shows "NextBtn_Spr" end, 20)
assert(not drive.shows "btn_commit_gift" and ZQ_GlobalData.g_fillRealName == steps.REAL_NAME)
