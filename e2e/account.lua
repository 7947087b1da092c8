-- A guest becomes a full account and keeps everything, changes passwords and phones, resets a forgotten password with a
-- code, and at last deletes the account, which can't log in any more. Each step is refused once on the way.

local lobby = require "lobby"
local steps = require "steps"

local NAME, PASSWORD, SECOND, THIRD = "captain77", "secret1", "secret2", "secret3"
local COPIED_NAME = NAME .. " " -- whoever copies it easily takes a blank along
local NICKNAME, OWNER, IDENTITY = "深海船长", steps.REAL_NAME, steps.ID_NUMBER
local PHONE, NEXT_PHONE = "13800000001", "13800000002"
local PICTURE, CODE, WRONG_CODE = "2468", "1357", "9999"

Settings.Set("picture_code", PICTURE)
Settings.Set("sms_code", CODE)
Settings.Set("exchange_codes", "ocean2025:0x20000,1x20")

local function press(name)
  drive.press(name)
  drive.wait(0.7)
end

local function fill(panel, fields)
  for _, field in ipairs(fields) do drive.type(panel .. "/" .. field[1], field[2]) end
end

-- Asks for the code that goes to the phone, and confirms the panel with it.
local function confirmByCode(panel, picture)
  press(panel .. "/alert_code_btn")
  steps.dismissAlert "验证码已发送"
  drive.type(panel .. "/verfication_code_input", CODE)
  steps.picture(picture)
  press(panel .. "/confirm_btn")
end

steps.guest()
local who = ZQ_GlobalData.m_iUserId
local before = server.ledger(who)

-- The guest completes the account, over the player's card.
press "ZQ_LbChooseScenePanel/return_btn"
steps.picture "home"
press "Bindaccount_btn"
steps.picture "completion"
press "ZQ_Perfectdata1Panel/dialog/alert_cancel_btn"
press "player_spr"
press "btn_anquan"
fill("ZQ_Perfectdata1Panel", { { "account_input", COPIED_NAME }, { "password1_input", PASSWORD }, { "password2_input", SECOND },
  { "nickname_input", NICKNAME }, { "name_input", OWNER }, { "idnumber_input", IDENTITY }, { "phonenumber_input", "1380000" } })
press "ZQ_Perfectdata1Panel/alert_confirm_btn"
steps.dismissAlert "两次密码输入不一致"
drive.type("ZQ_Perfectdata1Panel/password2_input", PASSWORD)
press "ZQ_Perfectdata1Panel/alert_code_btn"
steps.dismissAlert "请输入有效手机号"
drive.type("ZQ_Perfectdata1Panel/phonenumber_input", PHONE)
press "ZQ_Perfectdata1Panel/alert_code_btn"
drive.await(function() return drive.shows "pic_verification_code" end)
steps.picture "picture_code"
drive.type("ZQ_PicVerificationCodePanel/code_input", PICTURE)
press "ZQ_PicVerificationCodePanel/confirm_btn"
drive.await(function() return drive.text("ZQ_Perfectdata1Panel/alert_code_btn/code_lab"):find "重新获取" end)
assert(drive.find("ZQ_Perfectdata1Panel/verification_input"):GetComponent("UIInput"):IsSelected(), "the code can't be typed at once")
press "ZQ_Perfectdata1Panel/mail_hint/mailbox_btn"
steps.picture "code_in_the_mailbox"
assert(drive.text("letter_1/content_lab"):find(CODE), "the mailbox has no code")
press "close_spr"
drive.type("ZQ_Perfectdata1Panel/verification_input", WRONG_CODE)
press "ZQ_Perfectdata1Panel/alert_confirm_btn"
steps.dismissAlert "验证码错误"
drive.type("ZQ_Perfectdata1Panel/verification_input", CODE)
steps.picture "completion_filled"
press "ZQ_Perfectdata1Panel/alert_confirm_btn"
steps.takeAward "completion_award"

local after, player = server.ledger(who), GDUtil.LobbyPlayerNode()
assert(server.ledger(NAME).id == who and after.nickname == NICKNAME and after.phone == PHONE)
assert(after.gold == before.gold + 50000 and after.gems == before.gems + 50, "the completion hasn't paid its reward once")
assert(player.m_iMoney.gold == after.gold, "gold differs from the ledger")
drive.await(function() return steps.number "money_num_lab" == after.gold end) -- the coins are still on their way
assert(drive.text "nameTf" == NICKNAME and not drive.shows "btn_setnickname", "the card has the guest's name")
press "exit_go"
assert(not drive.shows "Bindaccount_btn" and drive.text "nickname_lab" == NICKNAME)

-- A code is exchanged once.
press "setup_btn"
press "exchange_btn"
steps.picture "exchange"
drive.type("exchange_code_input", "ocean2025")
press "ZQ_LbExchangeCodePanel/confirm_btn"
steps.takeAward()
drive.type("exchange_code_input", "ocean2025")
press "ZQ_LbExchangeCodePanel/confirm_btn"
steps.dismissAlert "已经使用过"
press "ZQ_LbExchangeCodePanel/close_btn"
assert(server.ledger(who).gold == after.gold + 20000 and player.m_iMoney.gold == server.ledger(who).gold)
after = server.ledger(who)

-- Passwords and phones, in the security centre.
local function openSecurity()
  press "setup_btn"
  press "changePassword_btn"
end

openSecurity()
assert(drive.text("hint_lab"):find(PHONE), "the centre names another phone")
steps.picture "security_centre"
press "change_login_password_btn"
fill("ZQ_LbChangePassWordPanel", { { "old_password_input", "wrong12" }, { "new_password_input", SECOND },
  { "re_password_input", SECOND }, { "phone_number_input", PHONE }, { "verfication_code_input", CODE } })
press "ZQ_LbChangePassWordPanel/alert_code_btn"
steps.dismissAlert "验证码已发送"
steps.picture "password_change"
press "ZQ_LbChangePassWordPanel/confirm_btn"
steps.dismissAlert "旧密码错误"
drive.type("ZQ_LbChangePassWordPanel/old_password_input", PASSWORD)
press "ZQ_LbChangePassWordPanel/confirm_btn"
steps.dismissAlert "成功修改登录密码"

openSecurity()
press "set_second_password_btn"
fill("ZQ_LbSetSecondPassWordPanel", { { "password_input", SECOND }, { "re_password_input", THIRD }, { "phone_number_input", PHONE } })
press "ZQ_LbSetSecondPassWordPanel/alert_code_btn"
steps.dismissAlert "验证码已发送"
drive.type("ZQ_LbSetSecondPassWordPanel/verfication_code_input", CODE)
press "ZQ_LbSetSecondPassWordPanel/confirm_btn"
steps.dismissAlert "两次设置的密码不一致"
drive.type("ZQ_LbSetSecondPassWordPanel/re_password_input", SECOND)
press "ZQ_LbSetSecondPassWordPanel/confirm_btn"
steps.dismissAlert "二级密码设置成功"

openSecurity()
press "change_bind_btn"
press "change_bind_data_btn"
steps.dismissAlert "未同意账号解绑用户协议"
press "private_check"
steps.picture "unbinding_agreement"
press "change_bind_data_btn"
fill("ZQ_LbUnBindPanel", { { "id_number_input", IDENTITY }, { "phone_number_input", NEXT_PHONE } })
press "ZQ_LbUnBindPanel/alert_code_btn"
steps.dismissAlert "请使用已绑定的手机号"

local function unbind()
  drive.wait(60)
  drive.type("ZQ_LbUnBindPanel/phone_number_input", PHONE)
  confirmByCode("ZQ_LbUnBindPanel", "unbinding")
  assert(server.ledger(who).phone == "", "the phone is still bound")
end

-- Without a phone the centre is closed, until one is bound as if it were the first.
unbind()
press "ZQ_LbChangeBindPanel/dialog/alert_cancel_btn"
openSecurity()
press "ZQ_LbUnBindTipPanel/change_bind_data_btn"
steps.dismissAlert "未同意账号绑定用户协议"
press "ZQ_LbUnBindTipPanel/private_check"
steps.picture "binding_agreement"
press "ZQ_LbUnBindTipPanel/change_bind_data_btn"
fill("ZQ_LbSetBindPanel", { { "name_input", OWNER }, { "id_number_input", IDENTITY }, { "phone_number_input", PHONE } })
confirmByCode("ZQ_LbSetBindPanel", "first_binding")
steps.dismissAlert "绑定成功"
assert(server.ledger(who).phone == PHONE)

openSecurity()
press "change_bind_btn"
press "private_check"
press "change_bind_data_btn"
drive.type("ZQ_LbUnBindPanel/id_number_input", IDENTITY)
unbind()
fill("ZQ_LbChangeBindPanel", { { "name_input", OWNER }, { "id_number_input", IDENTITY }, { "phone_number_input", NEXT_PHONE } })
confirmByCode("ZQ_LbChangeBindPanel", "rebinding")
steps.dismissAlert "更换绑定成功"
assert(server.ledger(who).phone == NEXT_PHONE)
openSecurity()
assert(drive.text("hint_lab"):find(NEXT_PHONE), "the centre names the old phone")

-- The saved login is void, the new password works, and a forgotten one is reset.
steps.backToLogin()
steps.picture "login"
drive.press "login_btn"
steps.dismissAlert "已失效"
steps.sendLogin(NAME, PASSWORD)
steps.dismissAlert "密码错误"
press "forgot_btn"
fill("ZQ_LbResetPassWordPanel", { { "account_input", COPIED_NAME }, { "realName_input", OWNER }, { "idCard_input", IDENTITY },
  { "new_password_input", THIRD }, { "re_password_input", THIRD }, { "phone_number_input", PHONE } })
press "ZQ_LbResetPassWordPanel/alert_code_btn"
steps.dismissAlert "填写的信息与账号不符"
drive.type("ZQ_LbResetPassWordPanel/phone_number_input", NEXT_PHONE)
confirmByCode("ZQ_LbResetPassWordPanel", "password_reset")
steps.dismissAlert "成功重置登录密码"
steps.sendLogin(NAME, SECOND)
steps.dismissAlert "密码错误"
steps.login(NAME, THIRD)
assert(server.ledger(who).gold == after.gold and drive.text "nickname_lab" == NICKNAME)

-- An account of another game moves here, once, and takes this one's place.
press "setup_btn"
press "exchange_btn"
drive.type("exchange_code_input", "old7seas")
press "ZQ_LbExchangeCodePanel/confirm_btn"
steps.picture "migration"
steps.dismissAlert "浅海捕鱼"
steps.dismissAlert "账号迁移成功"
drive.await(function() return drive.scene() == "ZQ_Login" end)
steps.login(NAME, THIRD)
assert(server.ledger(who).gold == 880000 and steps.number "money_num_lab" == 880000)
assert(drive.text "nickname_lab" == "老船长阿海")

-- The deletion.
press "setup_btn"
press "yszc_btn"
steps.picture "agreements"
press "deleteAccount_lab"
press "wyzx_btn"
steps.dismissAlert "请先同意账号注销协议"
press "tip_check"
steps.picture "deletion_agreement"
press "wyzx_btn"
fill("identity_root", { { "name_input", "李四" }, { "id_input", IDENTITY } })
press "identityConfirm_btn"
steps.dismissAlert "填写的信息与账号不符"
drive.type("identity_root/name_input", OWNER)
press "identityConfirm_btn"
drive.type("phone_root/phone_input", NEXT_PHONE)
drive.wait(60) -- since the last code that went to this phone
press "phone_root/alert_code_btn"
steps.dismissAlert "验证码已发送"
drive.type("phone_root/code_input", CODE)
steps.picture "deletion_phone"
press "phoneConfirm_btn"
steps.picture "deletion_confirmation"
press "deleteConfirm_btn"
steps.dismissAlert "账号已注销"
drive.await(function() return drive.scene() == "ZQ_Login" end)
steps.toLoginScreen()
assert(not ZQ_UserInfoArchive.GetInstance():GetUserInfo(NAME), "this device still knows the account")
steps.sendLogin(NAME, THIRD)
steps.dismissAlert "密码错误"
