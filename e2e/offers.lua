-- Joins both investment plans and collects their days, and finds model, screen and ledger agreeing, also after midnight
-- and when a request is refused.

local lobby = require "lobby"
local steps = require "steps"

local WHO, PASSWORD, POINTS = "invest01", "secret1", -1

local function agree(what)
  drive.wait(3)
  local account = server.ledger(WHO)
  assert(GDUtil.LobbyPlayerNode():getMoney() == account.gold, what .. ": the gold differs")
  assert(steps.number "money_num_lab" == account.gold, what .. ": the gold on the screen differs")
end

local function logInAgain()
  steps.backToLogin()
  steps.login(WHO, PASSWORD)
  drive.wait(2)
end

local function open(offer)
  drive.press "offers_btn"
  drive.wait(0.5)
  steps.picture "offers"
  drive.press(offer)
  drive.wait(0.6)
end

steps.register(WHO, PASSWORD)
server.set_gold(WHO, 60000)
server.grant(WHO, POINTS, 10000)
logInAgain()

open "invest_btn"
steps.picture "invest"
drive.press "ZQ_LbInvestPanel/plan_1/invest_btn1"
steps.dismissAlert()
agree "joining"
assert(server.ledger(WHO).gold == 10000)
drive.press "ZQ_LbInvestPanel/plan_1/receive_btn1"
drive.wait(0.4)
steps.picture "invest_coins"
agree "the first day"
assert(server.ledger(WHO).gold == 25000 and not drive.shows "receive_btn1")

drive.press "ZQ_LbInvestPanel/plan_2/invest_btn2"
drive.await(function() return drive.shows "confirm_button" end)
drive.wait(0.5)
drive.press "confirm_button"
drive.wait(2)
steps.dismissAlert()
drive.wait(6)
if drive.shows "ZQ_VipPanel" then drive.press "ZQ_VipPanel/root/dialog/close_btn" end
drive.wait(1)
steps.picture "invest_both"
drive.press "ZQ_LbInvestPanel/plan_2/receive_btn2"
agree "the big plan"
assert(server.ledger(WHO).gold == 145000)

server.next_day()
drive.await(function() return drive.shows "receive_btn1" end)
drive.press "ZQ_LbInvestPanel/plan_1/receive_btn1"
agree "the second day"
assert(server.ledger(WHO).gold == 160000)
ZQ_LbHttpMsgReq.SendReceiveYieldReq(1)
steps.dismissAlert()
agree "a second collection"
local yesterday = ZQ_LbMainMediator.Instance():PlayMainPanel()
drive.press "ZQ_LbInvestPanel/dialog/close_btn"
drive.await(function() return not IsAlive(yesterday) end, 20) -- the new day loads the lobby anew
steps.awaitLobby()
lobby.takeGreetings()
open "invest_btn"
assert(drive.shows "ZQ_LbInvestPanel", "the plans don't open in the new lobby")
drive.press "ZQ_LbInvestPanel/dialog/close_btn"
drive.wait(0.5)

open "complement_btn"
drive.press "ZQ_LbVipCompletedPanel/btn_close"
drive.wait(0.5)
open "share_btn"
drive.await(function() return drive.shows "ZQ_LbShareLottPanel" end)
