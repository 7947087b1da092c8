-- A new player looks around the lobby. PICTURES=folder keeps a picture of every view.
local steps = require "steps"

local function look(name)
  drive.wait(0.8)
  steps.picture("lobby_" .. name)
end

steps.register("angler01", "secret99")
local account = server.ledger "angler01"
assert(drive.text "nickname_lab" == account.nickname)
assert(steps.number("money_num_lab") == account.gold)
assert(tonumber(drive.text "gem_num_lab") == account.gems)
drive.wait(4)
look "chooser"

drive.press(steps.classic_tile(6).name)
look "locked_room"
assert(drive.text "messageContent" == "至少解锁200倍炮台才可进入游戏！")
drive.press "alert_cancel_btn"
drive.wait(0.5)

local rooms = ZQ_LbMainMediator.Instance():ChooseScenePanel().showViewScrollView
for _, share in ipairs { 0.6, 1 } do
  rooms:SetDragAmount(share, 0)
  look("rooms_" .. share)
end

drive.press "BtnNotice"
drive.await(function() return drive.shows "content_lab" end)
look "notices"
drive.press "ZQ_LbNoticePanel/dialog/close_btn"
drive.wait(0.3)

drive.press "return_btn"
look "modes"
drive.press "setup_btn"
look "settings"
drive.press "feedback_btn" -- a page, which opens in the browser
drive.press "music_btn"
look "sound_settings"
local volume = ZQ_GlobalData.g_fBgVolum
drive.press "musicbar_spr"
assert(ZQ_GlobalData.g_fBgVolum ~= volume)
drive.press "ZQ_SoundsettingsPanel/dialog/confirm_btn"
drive.wait(0.3)
assert(not drive.shows "musicbar_spr")
drive.press "ZQ_LbStartPanel_H5/room_1"
drive.wait(0.6)
assert(not drive.shows "exit_btn" and drive.shows "item_0")

steps.backToLogin()
steps.login("angler01", "secret99")
assert(drive.shows "item_0" and drive.shows "month_card_btn")
