-- What the server has done, but whose answer is lost, is known soon: each form or page ends as if it had been answered, and
-- pays once. A guest who has become a full account so gets in again, too.

local lobby = require "lobby"
local steps = require "steps"

local PASSWORD, CODE = "secret1", "1357"

Settings.Set("picture_code", steps.PICTURE_CODE)
Settings.Set("sms_code", CODE)

local function me() return server.ledger(ZQ_GlobalData.m_iUserId) end

local function press(name)
  drive.press(name)
  drive.wait(0.7)
end

local function lose(act)
  server.delay(1000)
  act()
  server.delay(0)
  steps.awaitAlert(nil, 30)
  while drive.shows "ZQ_AlertPanel" do press "ZQ_AlertPanel/alert_confirm_btn" end
  drive.wait(1)
  assert(steps.number "money_num_lab" == me().gold, "the gold on the screen is old")
end

local function fill(form, fields)
  for field, text in pairs(fields) do drive.type(form .. "/" .. field, text) end
end

local function openHome()
  lobby.takeGreetings()
  if drive.shows "ZQ_LbChooseScenePanel" then press "ZQ_LbChooseScenePanel/return_btn" end
end

local function awaitNextCode() drive.wait(60) end

local function completeUnheard(name, nickname, phone)
  steps.guest()
  openHome()
  press "Bindaccount_btn"
  fill("ZQ_Perfectdata1Panel", { account_input = name, password1_input = PASSWORD, password2_input = PASSWORD,
    nickname_input = nickname, name_input = steps.REAL_NAME, idnumber_input = steps.ID_NUMBER, phonenumber_input = phone })
  press "ZQ_Perfectdata1Panel/alert_code_btn"
  drive.type("ZQ_PicVerificationCodePanel/code_input", steps.PICTURE_CODE)
  press "ZQ_PicVerificationCodePanel/confirm_btn"
  drive.type("ZQ_Perfectdata1Panel/verification_input", CODE)
  lose(function() press "ZQ_Perfectdata1Panel/alert_confirm_btn" end)
  assert(server.ledger(name).phone == phone)
end

-- One leaves the game, and comes back with the login that the device has saved for the guest.
completeUnheard("captain1", "船长阿大", "13800000001")
steps.backToLogin()
press "login_btn"
steps.awaitLobby()
assert(ZQ_GlobalData.m_iUserId == server.ledger("captain1").id and ZQ_GlobalData.g_szUserName == "captain1")
openHome()
assert(not drive.shows "Bindaccount_btn")
steps.backToLogin()

-- Another presses again.
awaitNextCode()
completeUnheard("captain2", "船长阿二", "13800000002")
local gold = me().gold
press "ZQ_Perfectdata1Panel/alert_confirm_btn"
steps.dismissAlert "绑定成功"
assert(not drive.shows "ZQ_Perfectdata1Panel" and not drive.shows "Bindaccount_btn")
assert(me().gold == gold and ZQ_GlobalData.g_szUserName == "captain2")

-- So does a named one with a phone.
awaitNextCode()
steps.backToLogin()
steps.register("captain3", PASSWORD)
openHome()
press "Bindaccount_btn"
drive.type("ZQ_LbBindTelphonePanel/bd_tel", "13800000003")
press "ZQ_LbBindTelphonePanel/btn_yzm"
drive.type("ZQ_LbBindTelphonePanel/bd_code", CODE)
lose(function() press "ZQ_LbBindTelphonePanel/btn_queren" end)
gold = me().gold
press "ZQ_LbBindTelphonePanel/btn_queren"
steps.dismissAlert "绑定成功"
assert(not drive.shows "ZQ_LbBindTelphonePanel" and me().gold == gold)

-- The pages of what is paid once ask anew.
press "letter_btn"
lose(function() press "letter_2/receive_spr" end)
press "letter_2/receive_spr"
steps.dismissAlert "已经领取过了"
assert(drive.find("letter_2/receive_spr"):GetComponent("UISprite"):SpriteName() == "mail_btn_ylq")
press "close_spr"

press "offers_btn"
press "invest_btn"
press "plan_1/invest_btn1"
lose(function() press "ZQ_AlertPanel/alert_confirm_btn" end)
assert(drive.shows "plan_1/receive_btn1" and not drive.shows "plan_1/invest_btn1", "the plan is offered again")
press "ZQ_LbInvestPanel/dialog/close_btn"

press "shop_btn"
lose(function() press "Shop_Button_NoPointCount" end)
press "Shop_Button_NoPointCount"
steps.dismissAlert "今日已领取"
press "ZQ_ShopPanel/root/Close_Btn"

press "fuli_btn"
press "qiandao_btn"
lose(function() drive.await(function() return me().signed_in end) end)
assert(drive.shows "bg_table/signed", "the day is taken for unsigned")
press "lb_fuliCenterPanel/dialog/close_btn"

server.recharge("captain3", 1000)
steps.backToLogin()
steps.login("captain3", PASSWORD)
openHome()
press "left_part/vip_btn"
lose(function() press "vipInfo_box_btn" end)
press "vipInfo_box_btn"
steps.dismissAlert "已领取"
drive.take_errors() -- the lost answers themselves
