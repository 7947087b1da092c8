-- One run of shop_restarts.lua. It finds what the run before has left, takes the next step, notes in the file STATE what
-- the account is to hold from now on, and kills the game.

local pay = require "pay"
local steps = require "steps"

local WHO, PASSWORD = "phoenix1", "secret12"
local POINTS, SIX_POINTS = -1, 12201
local PROPS = { 309, 310, 318, 319, 364, 726 }

local function ledger() return server.ledger(WHO) end

local function account()
  local owned = ledger()
  local held = { gold = owned.gold, gems = owned.gems, points = owned.points, month_card_days = owned.month_card_days, week_card_days = owned.week_card_days }
  for _, id in ipairs(PROPS) do held["prop_" .. id] = owned.props[id] or 0 end
  for id in pairs(owned.weapons) do held["weapon_" .. id] = 1 end
  return held
end

-- The same from the lobby's screen and model, which learns of the week card only when its panel opens.
local function accountInLobby(weapons)
  local player = GDUtil.LobbyPlayerNode()
  local held = { gold = steps.number "money_num_lab", gems = steps.number "gem_num_lab", points = player:m_iQuibPoint(), month_card_days = player.m_iMonthCardRemainDays }
  for _, id in ipairs(PROPS) do held["prop_" .. id] = player:GetPropNum(id) end
  for id in pairs(weapons) do held["weapon_" .. id] = player:HaveEquipment(id) and 1 or 0 end
  return held
end

local function expect(found, expected, where)
  for key, count in pairs(found) do
    assert(count == expected[key], ("%s has %s %s, not %s"):format(where, count, key, expected[key]))
  end
end

local function press(button)
  drive.wait(0.5)
  drive.press(button)
end

-- Both leave the game waiting for the payment.
local function openOrder() ZQ_LbMainMediator.Instance():InfullPanel():OnInfull(SIX_POINTS) end
local function payOrder()
  openOrder()
  pay.code()
end

-- Until the server has sold the item. Its answer finds the game dead.
local function buy(item)
  return function(before)
    ZQ_QuibPointPanel.GetInstance():Display(item)
    press "confirm_button"
    drive.await(function() return ledger().points < before.points end)
  end
end

-- Each gets the account, and may return what is due to it although the ledger doesn't have it yet.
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
    assert(ledger().points == before.points, "the game has noticed already")
    return { points = before.points + 600 }
  end,
  function(before)
    steps.dismissAlert "已为您补发6点券"
    payOrder()
    drive.await(function() return ledger().points == before.points + 600 end)
  end,
  function(before)
    ReplaceMethod(ZQ_QuibPointManager, "ConfirmBuyItemByQuibPoint", function() end)
    ZQ_QuibPointPanel.GetInstance():Display(511)
    press "confirm_button"
    drive.await(function() return ZQ_QuibPointManager.GetInstance().orderNo ~= "" end)
    expect(account(), before, "an account whose order isn't confirmed")
  end,
}
-- Gold, gems, a gun, wings, cards, the first-charge pack, the month card, the week card, and a VIP's gift.
for _, item in ipairs { 511, 521, 32, 61, 71, 10005, 10, 652, 81 } do table.insert(ladder, buy(item)) end
table.insert(ladder, function() end)

local state = { step = 0 }
if io.open(os.getenv "STATE") then
  state = dofile(os.getenv "STATE")
  drive.await(function() return drive.shows "login_btn" end, 60)
  drive.press "login_btn"
  steps.awaitLobby()
  expect(account(), state.account, "after step " .. state.step .. ", the ledger")
  expect(accountInLobby(ledger().weapons), state.account, "after step " .. state.step .. ", the lobby")
else
  steps.register(WHO, PASSWORD)
end

local step = state.step + 1
local due = ladder[step](account()) or {}
local entries = {}
for key, count in pairs(account()) do table.insert(entries, ("%s = %d"):format(key, due[key] or count)) end
local file = assert(io.open(os.getenv "STATE", "w"))
file:write(("return { step = %d, isLast = %s, account = { %s } }"):format(step, step == #ladder, table.concat(entries, ", "))):close()
os.execute "kill -9 $PPID"
