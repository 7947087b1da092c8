-- A guest takes a nickname and a portrait, finds both again at the next login, and sends in a log.

local lobby = require "lobby"
local steps = require "steps"

local NICKNAME = "深海船长"

local function press(name)
  drive.press(name)
  drive.wait(0.7)
end

steps.guest()
local who = ZQ_GlobalData.m_iUserId
press "player_spr"
steps.picture "card"
assert(steps.number "idTf" == who and steps.number "levTf" == server.ledger(who).level)

press "btn_setnickname"
drive.type("nickname_input", NICKNAME)
steps.picture "nickname"
press "btn_commit"
press "alert_confirm_btn"
assert(server.ledger(who).nickname == NICKNAME and drive.text "nickname_lab" == NICKNAME)

press "player_spr"
assert(drive.text "nameTf" == NICKNAME and not drive.shows "btn_setnickname")
press "portrait/btn_confirm"
press "ChooseImageSpr2"
steps.picture "portraits"
press "download_panel/btn_confirm"

lobby.leaveAndReturn()
assert(drive.text "nickname_lab" == NICKNAME)
assert(drive.find("player_spr"):GetComponent("UISprite"):SpriteName() == "lw_icon_woman02")

press "setup_btn"
press "upload_btn"
drive.type("issue_input", "换了头像以后想试试上传日志。这段话写得长一些，好让它在输入框里换行。")
steps.picture "upload_log"
press "ZQ_LbUploadLogPanel/dialog/confirm_btn"
press "alert_confirm_btn"
assert(not drive.shows "ZQ_LbUploadLogPanel")
assert(ZQ_LbMainMediator.Instance():UploadLogPanel().lastTime > 0, "no upload has started")
