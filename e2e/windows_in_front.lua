-- What a press opens lies in front, also when it was open before the window that it is opened from.
local lobby = require "lobby"
local lott = require "lott"
local steps = require "steps"

local CARD, BLUE, YELLOW, RED = 318, 350, 351, 352
local CHILD = "110105201901010024"
local ALERT = "ZQ_AlertPanel/alert_confirm_btn"
local SHOP, FIRST_CHARGE = "ZQ_ShopPanel/root/Close_Btn", "ZQ_LuaFirstChargePanel/dialog/close_btn"
local BACKPACK = "ZQ_LbBackPackPanel/dialog/close_btn"
local COMPLETION, IDENTITY = "ZQ_Perfectdata1Panel/dialog/alert_cancel_btn", "ZQ_LbIdentityModifyPanel/dialog/alert_cancel_btn"

-- One after the other, each as soon as it shows. A covered one fails.
local function press(...)
  for _, button in ipairs { ... } do
    pcall(drive.await, function() return drive.shows(button) end)
    drive.wait(0.7)
    drive.press(button)
  end
  drive.wait(0.7)
end

local function log_in_again()
  steps.backToLogin()
  steps.guest()
  lobby.takeGreetings()
end

steps.guest()
local me = ZQ_GlobalData.m_iUserId

-- The pot's lottery, and a match's second attempt without the diamonds for it.
steps.enter_room(5)
steps.menu "fish_table_btn"
press("ZQ_AwardFishPanel/dialog/cancel_btn")
lott.open()
press("bottom/confirm_btn", "ZQ_AwardFishPanel/dialog/cancel_btn", "ZQ_LottPanel/cancel_btn")
steps.leave_room()
lobby.takeGreetings()
steps.enter_room(8)
drive.wait(2)
press("ZQ_FreeMatchPanel/dialog/sign_up_btn")
drive.wait(3)
steps.leave_room()
server.set_gems(me, 0)
server.set_match(me, "free", 0, 10)
steps.enter_room(8)
drive.wait(3)
press("BG_all/sign_up_btn", ALERT, FIRST_CHARGE)
assert(drive.text "Choose_Label" == "钻石", "who lacks diamonds sees the shop's gold")
press(SHOP)
steps.leave_room()

-- A guest who gives a present.
server.recharge(me, 6000)
server.set_gun_bet(me, 1000)
server.set_prop(me, CARD, 25)
for _, id in ipairs { BLUE, YELLOW, RED } do server.grant(me, id, 2) end
log_in_again()
press("Bindaccount_btn", COMPLETION)
lobby.select_prop(CARD)
press("BtnPresent", ALERT, COMPLETION, BACKPACK)

-- Without the gold for a merger, and without the points for an investment, on a day when he has bought nothing yet.
server.next_day()
log_in_again()
server.set_gold(me, 0)
log_in_again()
press("shop/shop_btn", SHOP)
lobby.select_prop(BLUE)
press("BtnMerge", "merge_btn", ALERT, SHOP, "ZQ_LbMergePanel/dialog/close_btn", BACKPACK)
press("offers_btn", "invest_btn", "plan_2/invest_btn2", "otherAmount_button", SHOP, "ZQ_LbInvestPanel/dialog/close_btn")

-- A child's account whose time is up, and a letter that lies open.
steps.backToLogin()
steps.ID_NUMBER = CHILD
steps.sendRegistration("windows1", "secret1")
steps.awaitLobby()
press("ZQ_AlertPanel/alert_confirm_btn", IDENTITY, "letter_btn")
drive.wait(3600)
press(ALERT, IDENTITY)
