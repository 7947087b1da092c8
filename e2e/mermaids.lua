-- The mermaid's shell shop: a shell of each award, a shop that is closed and one that shuts by itself, its rules, another
-- seat's visit, and a shop for energy.
local steps = require "steps"
local room = require "room"
local shop = require "games.174"

local MERMAID, ENERGY = 174, 2
local BET = 1000
local PRICES = { 20 * BET, 60 * BET, 150 * BET }
local AWARDS = { 0, 2, 3 }
local VERDICTS = { "rymj_font_1", "rymj_font_2", "rymj_font_3" }

Settings.Set("start_gun_bet", tostring(BET))
Settings.Set("start_gold", "5000000")
steps.guest()
local me = ZQ_GlobalData.m_iUserId
server.grant(me, ENERGY, 10000000)

local function gold() return server.ledger(me).gold end

-- Catches a mermaid and plays `visit` once in her shop. Returns what that brought.
local function visitShop(visit)
  local before
  function shop.visit()
    if before then return end
    before = gold()
    visit()
  end
  room.catch(MERMAID, "least")
  return gold() - assert(before, "the shop has never opened")
end

local function buyAndWatch(i)
  steps.picture("shop_" .. i)
  shop.buy(i)
  drive.wait(2.2)
  steps.picture("opening_" .. i)
  drive.await(function() return drive.shows "ZQ_MermaidsTreasurePanel" end)
  drive.wait(2.4)
  steps.picture("pearl_" .. i)
  assert(drive.find("sprTittle"):GetComponent("UISprite"):SpriteName() == VERDICTS[i])
end

-- Again if the mermaid has also brought a new level, whose gold comes after the show.
local function buyWithAward(i)
  local level, gained
  repeat
    level = server.ledger(me).level
    server.force("shells", i - 1)
    gained = visitShop(function() buyAndWatch(i) end)
  until server.ledger(me).level == level
  assert(gained == PRICES[i] * (AWARDS[i] - 1), ("shell %d has brought %d"):format(i, gained))
end

steps.enter_room(6)
for i = 1, 3 do buyWithAward(i) end

assert(visitShop(function()
  drive.press "btnRule"
  drive.wait(0.6)
  steps.picture "rules"
  drive.press "ZQ_MermaidsRulePanel/dialog/close_btn"
  drive.wait(0.6)
  drive.press "btnClose"
end) == 0)
assert(visitShop(function()
  drive.await(function() return not drive.shows "ZQ_MakoMermaidsPanel" end, 62)
end) == 0)

-- Of another's visit, his seat has a sign and then the gold.
local seen = {}
local function lookFor(what, boxes)
  for _, box in ipairs(boxes) do
    if box:ActiveInHierarchy() and not seen[what] then
      drive.wait(0.5)
      steps.picture("neighbour_" .. what)
      seen[what] = true
    end
  end
end
local isDue = shop.isDue
function shop.isDue(who)
  local signs = ZQ_UIMediator.Instance():MakoMermaidsSmallPanel()
  lookFor("chooses", signs.playerWaitContant)
  lookFor("wins", signs.playerGoldContant)
  return isDue(who) or not seen.wins
end
server.seat("neighbour", 6)
server.let_play("neighbour", false)
server.force("shells", 2)
room.catch(MERMAID, "least", "neighbour")
assert(seen.chooses)
shop.isDue = isDue
steps.leave_room()

steps.enter_room(15)
local energy
function shop.visit()
  if energy then return end
  energy = server.ledger(me).energy
  steps.picture "shop_for_energy"
  shop.buy(3)
end
server.force("shells", 1)
room.catch(MERMAID, "least")
assert(server.ledger(me).energy == energy + 150 * GDUtil.GamePlayerNode().m_iCurBetValue, "the pearl hasn't doubled the energy")
