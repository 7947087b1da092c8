-- The backpack does each thing once, a present crosses from one account to another, and the safe box keeps gold and
-- props. After each step model, screen and ledger agree; at the end, after a restart of the server, still.

local steps = require "steps"
local lobby = require "lobby"

local GIVER, TAKER, PASSWORD, SECOND, CHANGED = "giver01", "taker01", "secret11", "apple22", "pear33"
local WARHEAD, CRYSTAL, ESSENCE, CARD, ELIXIR, CHARM, FREEZE = 606, 353, 354, 318, 400, 12020, 309

server.seed(5)

local function player() return GDUtil.LobbyPlayerNode() end
local function agree(...)
  drive.await(function() return not ZQ_LbHttpMsgReq.IsAnyPending() end)
  drive.wait(0.2)
  local ledger = server.ledger(ZQ_GlobalData.m_iUserId)
  for _, id in ipairs { ... } do
    assert(player():GetPropNum(id) == (ledger.props[id] or 0), ("the model has %d of %d"):format(player():GetPropNum(id), id))
  end
  assert(player().m_iMoney.gold == ledger.gold, "the model's gold is " .. player().m_iMoney.gold .. ", the ledger's " .. ledger.gold)
  drive.await(function() return steps.number "money_num_lab" == ledger.gold * ZQ_GlobalData.CLIENT_BET end)
  return ledger
end

local function press(id, button)
  lobby.select_prop(id)
  steps.picture("backpack_" .. id)
  drive.press(button)
  drive.wait(0.4)
end

-- The receiver registers first, so that the presents have somewhere to go.
steps.register(TAKER, PASSWORD)
local taker = ZQ_GlobalData.m_iUserId
lobby.leave()
steps.register(GIVER, PASSWORD)
lobby.leave()
server.recharge(GIVER, 6000) -- far beyond VIP 10
server.set_second_password(GIVER, SECOND)
for id, count in pairs { [WARHEAD] = 3, [CRYSTAL] = 50, [CARD] = 25, [ELIXIR] = 2, [CHARM] = 45, [FREEZE] = 60, [12021] = 1 } do server.set_prop(GIVER, id, count) end
server.set_gun_bet(GIVER, 1000)
steps.login(GIVER, PASSWORD)

-- Uses.
press(ELIXIR, "BtnUse")
steps.picture "backpack_use"
drive.press "singleGood/plus_btn"
drive.press "ZQ_LbUsePanel/dialog/confirm_btn"
steps.takeAward(nil, 0.4)
steps.picture "backpack_drops"
drive.wait(4)
agree(ELIXIR)

press(CHARM, "BtnUse")
drive.press "btn_select_2"
drive.press "btn_up"
steps.picture "backpack_cards"
drive.press "ZQ_LbUsePAPanel/dialog/confirm_btn"
steps.takeAward()
assert(agree(CHARM, 12022).props[12022] == 2)

press(CRYSTAL, "BtnDecompose")
steps.dismissAlert "是否分解10个紫水晶"
steps.dismissAlert "成功分解"
assert(agree(CRYSTAL, ESSENCE).props[ESSENCE] > 0)

-- Sales: so many of a kind as were chosen.
press(12021, "BtnSell")
steps.picture "backpack_sell"
drive.press "ZQ_LbUsePanel/dialog/confirm_btn"
steps.takeAward()
agree(12021)
press(WARHEAD, "BtnSell")
drive.press "ZQ_LbUsePanel/dialog/confirm_btn"
steps.takeAward()
assert(agree(WARHEAD).props[WARHEAD] == 2)

-- A present: the password first, then the count and the receiver.
press(CARD, "BtnPresent")
drive.await(function() return drive.shows "ZQ_LbPresentPwdPanel" end)
drive.wait(0.4)
steps.picture "backpack_password"
drive.type("pwd_input", "wrong")
drive.press "enter_pwd/confirm_btn"
drive.await(function() return drive.shows "error_lab" end)
drive.type("pwd_input", SECOND)
drive.press "enter_pwd/confirm_btn"
drive.await(function() return drive.shows "ZQ_LbPresentPanel" end)
drive.wait(0.4)
drive.type("userid_input", tostring(taker))
steps.picture "backpack_present"
drive.press "ZQ_LbPresentPanel/dialog/confirm_btn"
steps.dismissAlert "是否赠送10个狂暴给"
drive.wait(1)
assert(agree(CARD).props[CARD] == 15)
assert(server.ledger(TAKER).props[CARD] == 10, "the present has arrived")

press(CRYSTAL, "BtnMail")
drive.await(function() return drive.shows "ZQ_LbPresentPanel" end)
drive.wait(0.4)
drive.type("userid_input", tostring(taker))
drive.press "ZQ_LbPresentPanel/dialog/confirm_btn"
steps.dismissAlert "是否邮寄10个紫水晶给"
drive.wait(1)
assert(agree(CRYSTAL).props[CRYSTAL] == 30)
drive.press "ZQ_LbBackPackPanel/dialog/close_btn"
drive.wait(0.5)

-- The safe box.
drive.press "player_spr"
drive.wait(0.5)
drive.press "btn_bxx"
drive.await(function() return drive.shows "ZQ_LbSafePanel" end)
drive.wait(0.5)
drive.press "in_btn"
drive.wait(0.3)
drive.type("input_bg", "300")
steps.picture "safe_gold"
drive.press "ok_btn"
drive.wait(1)
local ledger = agree()
assert(ledger.safe_box[0] * ZQ_GlobalData.CLIENT_BET == 300 and steps.number "money_lab" == 300)
drive.press "right_scrollView/0"
drive.await(function() return drive.shows "ZQ_LbPresentPanel" end)
drive.wait(0.4)
local kept = player().m_iPresentPropID
drive.press "ZQ_LbPresentPanel/dialog/confirm_btn"
drive.wait(1.5)
steps.picture "safe_box"
local count = agree(kept).safe_box[kept]
assert(count and player():GetYinhProp(kept) == count)
drive.press "left_scrollView/0"
drive.wait(1.5)
assert((agree(kept).safe_box[kept] or 0) < count)

-- The password has been changed elsewhere, so the box asks for the new one, and then is there again.
server.set_second_password(GIVER, CHANGED)
drive.press "out_btn"
drive.wait(0.3)
drive.type("input_bg", "100")
drive.press "ok_btn"
drive.await(function() return drive.shows "ZQ_LbPresentPwdPanel" end)
drive.wait(0.4)
drive.type("pwd_input", CHANGED)
drive.press "enter_pwd/confirm_btn"
drive.await(function() return not drive.shows "ZQ_LbPresentPwdPanel" end)
drive.wait(1)
assert(drive.shows "ZQ_LbSafePanel" and not drive.shows "ZQ_LbPresentPanel")
assert(agree().safe_box[0] * ZQ_GlobalData.CLIENT_BET == 300)
drive.press "ZQ_LbSafePanel/dialog/close_btn"
drive.wait(0.5)

-- The receiver is told of both, once.
lobby.leave()
server.stop()
server.start()
steps.login(TAKER, PASSWORD)
for _, text in ipairs { "赠送给您10个狂暴", "邮寄给您10个紫水晶" } do
  drive.await(function() return drive.shows "ZQ_LbReceivePresentPanel" end)
  drive.wait(0.5) -- or the press would pass for the second half of a double click
  steps.picture("backpack_received")
  assert(drive.text "ZQ_LbReceivePresentPanel/dialog/messageContent" == text)
  drive.press "ZQ_LbReceivePresentPanel/dialog/alert_confirm_btn"
end
agree(CARD, CRYSTAL)
lobby.leave()
steps.login(TAKER, PASSWORD)
assert(not drive.shows "ZQ_LbReceivePresentPanel")
lobby.leave()
steps.login(GIVER, PASSWORD)
assert(agree(CARD, CRYSTAL, WARHEAD, kept).safe_box[0] * ZQ_GlobalData.CLIENT_BET == 300)
