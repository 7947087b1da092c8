-- Plays Dou Dizhu by presses: a plain game with all three props, one of which deals again; a hosted one; a draw from the
-- reward pool; and, since it is Saturday by then, a wildcard game that a cut link interrupts. After each, the purse on the
-- screen and in the model is the ledger's.
local aquarium = require "aquarium"
local steps = require "steps"

local NAME = "farmer01"
local DEALS = "doudizhu" -- the stream whose first draw of a deal names the seat that bids first
local BIDDING, PLAYING, OWN = 1, 2, 1
local TILE = "kxddzBtn/plate/name"
local PICKING = 6 -- the state of a draw in which its cards can be pressed

local function ledger() return server.ledger(NAME) end
local function me() return GDUtil.myPlay() end
local function game() return GDUtil.tableItem() end
local function hand() return CardSpriteManage.m_listSpriteCard end
local function await(name, seconds) drive.await(function() return drive.shows(name) end, seconds or 30) end

local function expectAgreement()
  drive.wait(2) -- the counters roll
  assert(me().iMoney == ledger().gold and me().iRuby == ledger().gems, "the model's purse isn't the ledger's")
  assert(steps.number("coin_num_lab") == ledger().gold, "the screen's gold isn't the ledger's")
  assert(steps.number("ruby_num_lab") == ledger().gems, "the screen's rubies aren't the ledger's")
end

-- Over the visible edges of the cards from one place in the hand to another; a tap when they are the same.
local function swipe(from, to)
  local function touch(place, down) drive.pointer(640 + hand()[place].gameObject:LocalPosition().x - 45, 570, down) end
  touch(from, true)
  touch(to, true)
  touch(to, false)
end

local function start()
  server.force(DEALS, 0)
  drive.press("startBtn")
  drive.wait(1.2)
  steps.picture("doudizhu_task")
  await "threePointBtn"
end

local function isOwnTurn() return drive.shows("dealBtn") and KXDDZ_TimerCtrl.IsOpen() end

-- Follows with the first hint, and leads all the cards of the lowest value.
local function takeTurn()
  drive.wait(0.3)
  if game().iBiggestPos ~= OWN then
    drive.press("tipsBtn")
  else
    local cards, first = hand(), #hand()
    local function value(place) return KXDDZ_CardManage.CheckCardValue(cards[place].iCardNum) end
    while first > 1 and value(first - 1) == value(#cards) do first = first - 1 end
    drive.pointer(640, 250, true)
    drive.pointer(640, 250, false)
    swipe(first, #cards)
  end
  if not isOwnTurn() then return end -- the hint was to pass
  steps.picture("doudizhu_turn")
  drive.press("dealBtn")
end

local function playTurns(most)
  for _ = 1, most do
    drive.await(function() return isOwnTurn() or game().iGameState > PLAYING end, 60)
    if not isOwnTurn() then return end
    takeTurn()
  end
end

-- The player has won or lost the stakes, which are doubled for the landlord, who settles with both farmers.
local function settle(goldBefore)
  await("heidi", 240)
  drive.await(function() return game().iGameState == 0 end)
  local stakes = game().iBaseScore * game().iTimes * (game().iLandlordPos == OWN and 2 or 1)
  assert(math.abs(game().iMoneyResult) == stakes, "the result isn't the stakes")
  assert(ledger().gold == goldBefore + game().iMoneyResult, "the ledger hasn't booked the result")
  steps.picture(game().bPlayerWin and "doudizhu_won" or "doudizhu_lost")
  drive.press("heidi")
  expectAgreement()
end

server.seed(21) -- a Wednesday
steps.register(NAME, "secret12")
server.set_gems(NAME, 15)
steps.open_small_games()
assert(drive.text(TILE) == "开心斗地主")
steps.enter_game("KXDDZ")
expectAgreement()
steps.picture("doudizhu_start")

assert(KXDDZ_GameBetPanel.GetInstance():IsMoneyEnoughToStart(), "a script can't ask a panel")

-- Rubies unlock the next base point, at the second press.
for _ = 1, 2 do
  drive.press("up_point")
  drive.wait(1.2)
end
drive.wait(1.3)
expectAgreement()
drive.press("increaseBtn")
assert(drive.text("betPointLab") == "500")
drive.press("addBtn")

-- A plain game as the landlord, with all three props.
local gold = ledger().gold
start()
drive.press("prop1/prop_spr")
drive.await(function() return not drive.shows("threePointBtn") end)
await "threePointBtn"
drive.press("prop0/prop_spr")
drive.wait(1)
steps.picture("doudizhu_bidding")
drive.press("threePointBtn")
drive.await(isOwnTurn)
assert(#hand() == 20 and #CardSpriteManage.GetSelectCards() == 3)
drive.press("prop2/prop_spr")
await "cardReader"
steps.picture("doudizhu_landlord")
playTurns(3)
drive.wait(0.2)
drive.press("pointbg")
playTurns(40)
settle(gold)

-- Between games a cut link mends itself. Then a game that is hosted once the landlord is known, and stays a plain one though
-- the weekend begins meanwhile.
server.cut()
drive.wait(1)
gold = ledger().gold
start()
repeat
  if drive.shows("zeroBtn") then drive.press("zeroBtn") end
  drive.wait(0.2)
until game().iGameState ~= BIDDING
for _ = 1, 3 do server.next_day() end
drive.press("host_btn")
drive.wait(12)
steps.picture("doudizhu_hosted")
settle(gold)
steps.leave_game()

-- The pool's silver tier pays its third prize.
server.fill_landlord_pool(NAME, 5000)
server.force("doudizhu draw", 2)
gold = ledger().gold
steps.open_small_games()
assert(drive.text(TILE) == "癞子斗地主")
steps.picture("doudizhu_weekend")
steps.enter_game("KXDDZ")
drive.press("lott_bg")
drive.wait(0.3)
drive.press("choujiangbtn")
drive.press("tips_ok")
drive.press("nowbtn")
drive.await(function() return KXDDZ_RewardPoolPanel.GetInstance().anim_state == PICKING end)
steps.picture("doudizhu_pick")
drive.press("grid1")
drive.wait(1.5)
steps.picture("doudizhu_prize")
drive.await(function() return not drive.shows("second_panel") end)
assert(ledger().gold == gold + 3000, "the prize hasn't been booked")
expectAgreement()

-- A wildcard game, which goes on after a cut link and a return by way of the lobby.
gold = ledger().gold
start()
drive.press("threePointBtn")
drive.await(isOwnTurn)
assert(#hand() == 21)
steps.picture("doudizhu_wildcard")
playTurns(2)
drive.await(isOwnTurn, 30)
local held = #hand()
server.cut()
await "KXDDZ_GameTipsPanel_prefab"
drive.press("KXDDZ_GameTipsPanel_prefab/okBtn")
steps.awaitLobby()
steps.enter_game("KXDDZ")
assert(#hand() == held and isOwnTurn() and not drive.shows("startBtn"), "the game hasn't been resumed")
drive.press("pointbg")
steps.picture("doudizhu_resumed")

-- No fishing room takes gold that is still at stake: its door leads back to the game.
steps.leave_game()
drive.press(steps.classic_tile(25).name)
assert(steps.dismissAlert() == "您还有一局癞子斗地主没有结束，\n请先回到该游戏")
drive.await(function() return drive.scene() == "KXDDZ" and isOwnTurn() end, 30)
drive.wait(1.5)
assert(#hand() == held, "the game hasn't been resumed")
playTurns(40)
settle(gold)

server.announce("欢迎来到开心斗地主")
drive.await(function() return drive.shows("lb_txt") and drive.text("lb_txt") == "欢迎来到开心斗地主" end)

-- Whoever has left a game sees in the lobby how it ends, though he has been elsewhere and an answer was lost.
gold = ledger().gold
start()
drive.press("threePointBtn")
steps.leave_game()
aquarium.enter()
drive.press "leave_area" -- of the newcomer's guide
steps.dismissAlert()
steps.awaitLobby()
WebRequest.SetLatency(1000) -- of one of the questions that the lobby asks
drive.wait(6)
WebRequest.SetLatency(0)
drive.await(function() return ledger().gold ~= gold end, 300)
drive.await(function() return steps.number("money_num_lab") == ledger().gold end, 70)
