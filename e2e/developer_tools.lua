-- A development run has the debug options and the console, and keeps them from the login into the lobby.

local steps = require "steps"

CenterServerManage.m_iRunType = CenterServerManage.kDevelopmentRun
Scene.Load("Boot")
drive.await(function() return drive.shows("debug_handle") end)
steps.guest()

drive.press("debug_handle")
drive.wait(0.1)
drive.press("OpenPlayerDebugDataPanel")
drive.press("OpenDevCommandPanel")
drive.press("debug_close")
assert(drive.text("Text_UserID") == tostring(ZQ_GlobalData.m_iUserId))
assert(tonumber(drive.text("Text_DataGoldNum")) > 0)

drive.type("command", "StatsManager.GetInstance():VISIBLE(true)")
drive.key("Enter")
drive.await(function() return drive.shows("StatsReadout") end)
