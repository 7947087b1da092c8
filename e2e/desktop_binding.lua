-- A named account joins one of the desktop edition by its phone. The reward is paid once, and the security centre opens.

local steps = require "steps"

local NAME, PHONE, CODE = "twoseas1", "13800000009", "1357"

local function press(name)
  drive.press(name)
  drive.wait(0.7)
end

Settings.Set("sms_code", CODE)
steps.register(NAME, "secret1")
local before = server.ledger(NAME)
press "ZQ_LbChooseScenePanel/return_btn"
press "Bindaccount_btn"
press "desktop_btn"
drive.type("phonenumber_input", PHONE)
press "alert_code_btn"
drive.type("ZQ_PicVerificationCodePanel/code_input", "0000")
press "ZQ_PicVerificationCodePanel/confirm_btn"
press "ZQ_AlertPanel/alert_confirm_btn"
press "alert_code_btn"
drive.type("ZQ_PicVerificationCodePanel/code_input", steps.PICTURE_CODE)
press "ZQ_PicVerificationCodePanel/confirm_btn"
drive.type("verification_input", CODE)
steps.picture "desktop_binding"
press "ZQ_LbBindaccountPanel/alert_confirm_btn"
steps.takeAward()

local after, player = server.ledger(NAME), GDUtil.LobbyPlayerNode()
assert(after.phone == PHONE and after.gold == before.gold + 30000 and after.gems == before.gems + 30)
assert(player.m_iMoney.gold == after.gold and player.m_iTotalInfullNum == after.recharge_total, "the model differs from the ledger")
assert(not drive.shows "Bindaccount_btn")
press "setup_btn"
press "changePassword_btn"
assert(drive.text("hint_lab"):find(PHONE))
