-- Buys what the balance doesn't cover, in the lobby, in a room and at a Hold'em table: the dialog offers points, they are
-- paid by QR code, and the purchase goes on. An order that is paid after the player has left is found at the next login.
local pay = require "pay"
local room = require "room"
local steps = require "steps"

local NAME, PASSWORD = "diver01", "secret12"
local GOLD, GEMS = 511, 521 -- six points each

local function ledger() return server.ledger(NAME) end

local function buyWithTopUp(item, count, place)
  ZQ_QuibPointPanel.GetInstance():Display(item, count)
  drive.wait(0.3)
  steps.picture(place .. "_top_up")
  drive.press("recommendAmount_button")
  drive.wait(0.5)
  steps.picture(place .. "_code")
  pay.code()
  drive.wait(1)
  steps.picture(place .. "_waiting")
end

local function expectLobbyAgrees()
  local player, now = GDUtil.LobbyPlayerNode(), ledger()
  assert(player:m_iQuibPoint() == now.points and steps.number("quibPoint_lab") == now.points // 100, "the points differ")
  assert(player.m_iMoney.gold == now.gold and steps.number("money_num_lab") == now.gold, "the gold differs")
  assert(player:m_iIntegral() == now.gems and steps.number("gem_num_lab") == now.gems, "the gems differ")
  assert(player.m_iTotalInfullNum == now.recharge_total, "the total of recharge differs")
end

-- From this total no VIP level is near, whose rise would cover the screen.
steps.register(NAME, PASSWORD)
server.recharge(NAME, 1001)
steps.backToLogin()
steps.login(NAME, PASSWORD)
local before = ledger()
buyWithTopUp(GEMS, 1, "lobby")
steps.takeAward "lobby_award"
assert(ledger().gems > before.gems and ledger().points == 0)
expectLobbyAgrees()

steps.enter_room(5)
drive.wait(3)
before = ledger()
buyWithTopUp(GOLD, 1, "room")
steps.takeAward "room_award"
assert(ledger().gold > before.gold and ledger().recharge_total == before.recharge_total + 600)
drive.pointer(640, 200, true)
drive.await(function() return GDUtil.GamePlayerNode().m_iCurExistsShot > 0 end)
drive.pointer(640, 200, false)
room.settle(NAME)
steps.leave_room()
expectLobbyAgrees()

-- Two for twelve points take the package of thirty, and the lobby must learn of the rest.
steps.enter_game("DZPK")
drive.press("BtnBBBY")
drive.wait(1)
ZQ_ShopPanel.GetInstance():SetVisible(false) -- as its goods do when they open the dialog
buyWithTopUp(GEMS, 2, "holdem")
steps.dismissAlert "充值成功"
steps.leave_game()
assert(ledger().points == 1800)
expectLobbyAgrees()

ZQ_LbMainMediator.Instance():InfullPanel():OnInfull(12201)
pay.code()
steps.backToLogin()
steps.login(NAME, PASSWORD)
steps.awaitAlert "已为您补发6点券"
assert(ledger().points == 2400)
expectLobbyAgrees()
