-- Turns the VIPs' wheel and the one for sharing, and finds model, screen and ledger agreeing, also on the next day.

local steps = require "steps"

local WHO, PASSWORD = "wheels01", "secret1"
local WARHEAD, CRYSTAL, LOCK_CARD = 608, 350, 310
local TWO_WARHEADS, CRYSTALS, LOCK_CARDS, PROP_BOX = 9, 2, 3, 2 -- places on the wheels

local function agree(what)
  local account, player = server.ledger(WHO), GDUtil.LobbyPlayerNode()
  assert(player:getMoney() == account.gold, what .. ": the gold differs")
  assert(steps.number "money_num_lab" == account.gold, what .. ": the gold on the screen differs")
  assert(steps.number "gem_num_lab" == account.gems, what .. ": the gems on the screen differ")
  for _, id in ipairs { WARHEAD, LOCK_CARD, CRYSTAL, CRYSTAL + 1, CRYSTAL + 2, CRYSTAL + 3, 80001 } do
    assert(player:GetPropNum(id) == (account.props[id] or 0), ("%s: prop %d differs"):format(what, id))
  end
end

local function logInAgain()
  steps.backToLogin()
  steps.login(WHO, PASSWORD)
  drive.wait(2) -- the left column slides in
end

steps.register(WHO, PASSWORD)
server.recharge(WHO, 250)
server.set_gold(WHO, 500000)
logInAgain()

drive.press "vip_lott_btn"
drive.await(function() return drive.shows "ZQ_LbVipLottPanel" end)
drive.wait(0.5)
steps.picture "vip_wheel"
assert(drive.text "remain_times_lab" == "3")
server.force("vip_wheel", TWO_WARHEADS)
drive.press "lott_btn"
drive.wait(3)
steps.picture "vip_wheel_turning"
drive.wait(7.6)
steps.picture "vip_wheel_result"
steps.takeAward()
agree "the first draw"
assert(server.ledger(WHO).props[WARHEAD] == 2)

for _, place in ipairs { CRYSTALS, LOCK_CARDS } do
  server.force("vip_wheel", place)
  drive.press "lott_btn"
  drive.wait(0.5)
  drive.press "skip_btn"
  drive.wait(0.5)
  steps.picture("vip_wheel_" .. place)
  steps.takeAward()
  agree "a skipped draw"
end
drive.press "lott_btn"
drive.wait(0.5)
assert(drive.text "ZQ_AlertPanel/messageContent" == "今日VIP抽奖次数已用完！")
drive.press "ZQ_AlertPanel/alert_confirm_btn"
drive.wait(0.6)
drive.press "ZQ_LbVipLottPanel/close_btn"
drive.wait(1.2)

ZQ_LbHttpMsgReq.SendLumioShareReq(1)
drive.await(function() return drive.shows "ZQ_LbShareLottPanel" end)
drive.wait(0.5)
steps.picture "share_wheel"
server.force("share_wheel", PROP_BOX)
drive.press "lott_btn"
drive.wait(6)
steps.picture "share_wheel_turning"
drive.wait(5)
steps.picture "share_wheel_result"
steps.takeAward()
agree "the share wheel"

server.next_day()
logInAgain()
drive.wait(1)
assert(ZQ_GlobalData.g_lumioLott == 0)
if drive.shows "ZQ_LbVIPAwardPanel" then drive.press "ZQ_LbVIPAwardPanel/confirm_btn" end
drive.wait(3)
drive.press "vip_lott_btn"
drive.await(function() return drive.shows "ZQ_LbVipLottPanel" end)
assert(drive.text "remain_times_lab" == "3")

-- Whoever plays on past midnight draws from the wheel that he sees.
server.next_day()
server.force("vip_wheel", CRYSTALS)
drive.wait(0.5) -- it asks for the new day's turns
drive.press "lott_btn"
drive.wait(0.5)
drive.press "skip_btn"
steps.takeAward()
agree "a draw after midnight"
