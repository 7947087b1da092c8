-- A named player joins a phone to the account, and watches the gains being counted up.

local steps = require "steps"

local WHO, PHONE, CODE = "binder01", "13800000003", "1357"

Settings.Set("sms_code", CODE)
steps.register(WHO, "secret1")
drive.press "ZQ_LbChooseScenePanel/return_btn"
drive.wait(0.7)
local before = server.ledger(WHO)
drive.press "Bindaccount_btn"
drive.wait(0.7)
drive.type("ZQ_LbBindTelphonePanel/bd_tel", PHONE)
drive.press "ZQ_LbBindTelphonePanel/btn_yzm"
drive.wait(0.5)
drive.type("ZQ_LbBindTelphonePanel/bd_code", CODE)
drive.press "ZQ_LbBindTelphonePanel/btn_queren"

drive.await(function() return drive.shows "ZQ_LbBindAccountVipBetAwardPanel" end)
drive.wait(2.2)
steps.picture "binding_gems"
drive.wait(7)
steps.picture "binding_gold"
drive.await(function() return drive.shows "round3spr" end)
drive.wait(2.5)
steps.picture "binding_bet"
drive.await(function() return drive.shows "round4spr" end)
drive.wait(2)
steps.picture "binding_vip"
drive.await(function() return drive.shows "ZQ_LbBindAccountVipBetAwardPanel/confirm_btn" end)
drive.wait(0.5)
steps.picture "binding_counted"
drive.press "ZQ_LbBindAccountVipBetAwardPanel/confirm_btn"
drive.wait(4)

local after, player = server.ledger(WHO), GDUtil.LobbyPlayerNode()
assert(after.gold == before.gold + 30000 and after.gems == before.gems + 30, "the phone hasn't paid its reward once")
assert(player:getMoney() == after.gold and steps.number "money_num_lab" == after.gold, "the gold differs")
assert(player.m_iTotalInfullNum == after.recharge_total, "the VIP points differ")
steps.picture "binding_after"

-- The right to give presents takes points that were paid for, today as after the next login.
local given = ZQ_GlobalData.iInheritVipInfullNum
steps.backToLogin()
steps.login(WHO, "secret1")
assert(given == 600 and ZQ_GlobalData.iInheritVipInfullNum == given, "the points that came with the phone count as paid for")
