-- The alert takes real presses, and only while it shows.

if not Scene.Find("Anchor") then UIRoot.CreateStandard() end

local answer
ZQ_AlertPanel.GetInstance():Display("要离开房间吗？", "离 开", function() answer = "leave" end, true)
drive.wait(0.5)
assert(drive.text("messageContent") == "要离开房间吗？")

drive.press("alert_confirm_btn")
drive.await(function() return answer == "leave" and not drive.shows("ZQ_AlertPanel") end, 2)
assert(not pcall(drive.press, "alert_confirm_btn"), "a hidden button was pressed")
assert(drive.errors() == 0)
