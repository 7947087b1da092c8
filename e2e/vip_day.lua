-- The day's first login: wings make up the gold of whoever has them; a VIP gets gifts, and gold up to the level's limit.
-- Each is credited once.

local steps = require "steps"

local WHO, PASSWORD = "vipday01", "secret1"
local WINGS = 617

local function logInAgain()
  steps.backToLogin()
  steps.login(WHO, PASSWORD)
end

local function agree(what)
  local account, player = server.ledger(WHO), GDUtil.LobbyPlayerNode()
  assert(player:getMoney() == account.gold, what .. ": the gold differs")
  assert(steps.number "money_num_lab" == account.gold, what .. ": the gold on the screen differs")
  for _, id in ipairs { 309, 310, 364 } do assert(player:GetPropNum(id) == (account.props[id] or 0), what .. ": the props differ") end
end

steps.register(WHO, PASSWORD)
server.grant(WHO, WINGS, 2) -- days, so that they are gone tomorrow
server.set_gold(WHO, 700)
server.next_day()
logInAgain()
steps.takeAward()
assert(server.ledger(WHO).gold == 20000)
agree "what wings make up"

server.recharge(WHO, 1000)
server.set_gold(WHO, 1234)
server.next_day()
logInAgain()
drive.await(function() return drive.shows "ZQ_LbVIPAwardPanel" end)
drive.wait(0.5)
steps.picture "vip_day_gifts"
assert(steps.number "money_num_lab" == 1234, "the gold is shown before it is presented")
drive.press "ZQ_LbVIPAwardPanel/confirm_btn"
drive.await(function() return drive.shows "ZQ_LbBaoXiangPanel" end)
drive.wait(2.5)
steps.picture "vip_day_gold"
drive.press "btn_skip"
steps.takeAward()
agree "the first login"
logInAgain()
drive.wait(3)
assert(not drive.shows "ZQ_LbVIPAwardPanel")
agree "the second login"

local lobby = ZQ_LbMainMediator.Instance()
local closed = 0
lobby:VipCompletedPanel():Display(function() closed = closed + 1 end)
drive.wait(0.3)
steps.picture "vip_completed"
drive.press "ZQ_LbVipCompletedPanel/btn_close"
drive.wait(0.2)
assert(closed == 1)
server.recharge(WHO, 1000000)
logInAgain()
ZQ_LbMainMediator.Instance():VipCompletedPanel():Display(function() end)
drive.wait(0.3)
steps.picture "vip_completed_highest"
drive.press "btn_tsvip"
drive.await(function() return drive.shows "ZQ_VipPanel" end)
