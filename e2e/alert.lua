-- The alert takes real presses, only while it shows, and keeps them from the screen below.

require("steps").toLoginScreen()

local answer
ZQ_AlertPanel.GetInstance():Display("要离开房间吗？", "离 开", function() answer = "leave" end, true)
drive.wait(0.5)
assert(drive.text("messageContent") == "要离开房间吗？")
assert(not pcall(drive.press, "guest_btn"), "a covered button was pressed")

drive.press("ZQ_AlertPanel/alert_confirm_btn")
drive.await(function() return answer == "leave" and not drive.shows("ZQ_AlertPanel") end, 2)
assert(not pcall(drive.press, "ZQ_AlertPanel/alert_confirm_btn"), "a hidden button was pressed")
