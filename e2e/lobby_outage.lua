-- The server dies between the login and the lobby's download; once it is back, trying again leads into the lobby.

local steps = require "steps"

steps.toLoginScreen()
ReplaceMethod(ZQ_LobbyMain, "CallBackLuaLobbyDone", function() server.stop() end)
drive.press("guest_btn")

local function alertShows() return ZQ_GlobalData.LoadingRoot():AlertIsEnable() end
drive.await(alertShows, 60)
assert(drive.scene() == "ZQ_Lobby")
assert(ZQ_GlobalData.LoadingRoot().LabelAlertContent:Text() == "游戏资源更新失败，请检查网络后重试。")

-- The count-down tries again by itself, and fails once more.
drive.wait(7)
drive.await(alertShows, 60)

server.start()
steps.awaitLobby()
assert(drive.shows("ZQ_LbBgPanel"))
