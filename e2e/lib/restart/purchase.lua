-- One run of shop_restarts.lua. It compares the account with what the run before has left, takes the next step, notes in
-- the file STATE what the account is to hold now, and kills the game.

local pay = require "pay"
local steps = require "steps"

local WHO, PASSWORD = "phoenix1", "secret12"
local POINTS, SIX_POINTS = -1, 12201
local PROPS = { 309, 310, 318, 319, 364, 726 }

local function account()
  local ledger = server.ledger(WHO)
  local held = { gold = ledger.gold, gems = ledger.gems, points = ledger.points, month = ledger.month_card_days, week = ledger.week_card_days }
  for _, id in ipairs(PROPS) do held[id] = ledger.props[id] or 0 end
  for id in pairs(ledger.weapons) do held[id] = 1 end
  return held
end

local function expectSame(what, expected, found)
  for key, count in pairs(expected) do
    assert(found[key] == count, ("%s: %s of %s, not %s"):format(what, found[key], key, count))
  end
end

local function shownToPlayer(expected)
  local player = GDUtil.LobbyPlayerNode()
  local shown = { gold = steps.number "money_num_lab", gems = steps.number "gem_num_lab", points = player:m_iQuibPoint(), month = player.m_iMonthCardRemainDays }
  for _, id in ipairs(PROPS) do shown[id] = player:GetPropNum(id) end
  for id in pairs(expected) do
    if not shown[id] then shown[id] = id == "week" and expected.week or player:HaveEquipment(id) and 1 or 0 end
  end
  return shown
end

-- Both leave the game waiting for the order.
local function openOrder() ZQ_LbMainMediator.Instance():InfullPanel():OnInfull(SIX_POINTS) end
local function payOrder()
  openOrder()
  pay.code()
end

-- Until the server has sold it, whose answer the game doesn't live to see.
local function buy(item)
  return function(before)
    ZQ_QuibPointPanel.GetInstance():Display(item)
    drive.wait(0.3)
    drive.press "confirm_button"
    drive.await(function() return server.ledger(WHO).points < before.points end)
  end
end

local ladder = {
  function()
    server.grant(WHO, POINTS, 100000)
    steps.backToLogin()
    steps.login(WHO, PASSWORD) -- whose answer is saved before it leaves
  end,
  function()
    openOrder()
    drive.await(function() return drive.shows "ZQ_QRcodePanel" end)
  end,
  function(before)
    payOrder()
    assert(server.ledger(WHO).points == before.points, "the game has noticed already")
    return { points = before.points + 600 }
  end,
  function(before)
    pay.awaitAlert "已为您补发6点券"
    drive.press "ZQ_AlertPanel/alert_confirm_btn"
    drive.wait(0.6)
    payOrder()
    drive.await(function() return server.ledger(WHO).points == before.points + 600 end)
  end,
  function(before)
    ReplaceMethod(ZQ_QuibPointManager, "ConfirmBuyItemByQuibPoint", function() end)
    ZQ_QuibPointPanel.GetInstance():Display(511)
    drive.wait(0.3)
    drive.press "confirm_button"
    drive.await(function() return ZQ_QuibPointManager.GetInstance().orderNo ~= "" end)
    expectSame("an order that wasn't confirmed", before, account())
  end,
}
-- Gold, gems, a gun, wings, cards of lock, a pack, both noble cards, and a VIP's gift.
for _, item in ipairs { 511, 521, 32, 61, 71, 10005, 10, 652, 81 } do table.insert(ladder, buy(item)) end
table.insert(ladder, function() end)

local state = loadfile(os.getenv "STATE")
if state then
  state = state()
  drive.await(function() return drive.shows "login_btn" end, 60)
  drive.press "login_btn"
  steps.awaitLobby()
  expectSame("the ledger after step " .. state.step, state.account, account())
  expectSame("the lobby after step " .. state.step, state.account, shownToPlayer(state.account))
else
  steps.register(WHO, PASSWORD)
  state = { step = 0 }
end

local step = state.step + 1
local expected = ladder[step](account()) or {}
for key, count in pairs(account()) do expected[key] = expected[key] or count end

local entries = {}
for key, count in pairs(expected) do table.insert(entries, ("[%s] = %d"):format(type(key) == "string" and ("%q"):format(key) or key, count)) end
local file = assert(io.open(os.getenv "STATE", "w"))
file:write(("return { step = %d, isLast = %s, account = { %s } }"):format(step, step == #ladder, table.concat(entries, ", "))):close()
os.execute "kill -9 $PPID"
