-- Not a coin is lost: a long game in company, with links cut and answers delayed at random. Whenever all shots have
-- ended, each seat's model, its counters on the screen and the server's ledger must agree.
-- SOAK_MINUTES sets its simulated length, and SOAK_SEED another game.

local steps = require "steps"
local room = require "room"

local ROOM, COMPANION, BOSS = 5, "captain1", 178
local MINUTES = tonumber(os.getenv "SOAK_MINUTES") or 10
local SEED = tonumber(os.getenv "SOAK_SEED") or 1
local LIGHTNING_GUN, LASER_GUN, WINGS, BRONZE_WARHEAD = 1301, 1302, 616, 606
local LEAST_GOLD, LEAST_GEMS = 30000, 20

local me, companionSits
local tally = { checks = 0, visits = 0, cuts = 0, cards = 0, draws = 0 }

local function seatsDiffer()
  return room.differenceFromLedger(me) or companionSits and room.differenceFromLedger(COMPANION)
end

local function check()
  if companionSits then server.let_play(COMPANION, false) end
  drive.wait(2)
  room.sitThroughShows()
  if not pcall(drive.await, function() return room.shotsHaveEnded() and not seatsDiffer() end, 50) then
    error(("after %.0f s: %s"):format(Clock.RealNow(), seatsDiffer() or "the shots never ended"))
  end
  if companionSits then server.let_play(COMPANION, true) end
  tally.checks = tally.checks + 1
end

local function topUp(who)
  local account = server.ledger(who)
  if account.gold < LEAST_GOLD then server.set_gold(who, 4 * LEAST_GOLD) end
  if account.gems < LEAST_GEMS then server.set_gems(who, 4 * LEAST_GEMS) end
end

local function arm(who)
  room.arm(who, math.random(LIGHTNING_GUN, LASER_GUN))
  room.arm(who, WINGS)
  server.set_storm_energy(who, 1000000)
  server.grant(who, BRONZE_WARHEAD, 1)
end

local function checkLobbyAndEnter()
  local shown, owned = tonumber((drive.text "money_num_lab":gsub(",", ""))), server.ledger(me).gold
  assert(GDUtil.LobbyPlayerNode().m_iMoney.gold == owned, "the lobby's gold isn't the ledger's " .. owned)
  assert(not shown or shown == owned, ("the lobby shows %s of %d"):format(shown, owned))
  topUp(me)
  arm(me)
  steps.enter_room(ROOM)
  tally.visits = tally.visits + 1
end

local function fire()
  for _ = 1, math.random(1, 6) do
    drive.pointer(math.random(330, 1150), math.random(200, 500), true)
    drive.wait(0.1 + 4 * math.random())
  end
  drive.pointer(640, 360, false)
end

local changeBet = room.pickAnyBet

local function useCard()
  room.useCard(math.random(room.LOCK, room.GOURD))
  tally.cards = tally.cards + 1
  fire()
end

local function useWeapon()
  local gunSkill = server.ledger(me).gun == LIGHTNING_GUN and room.LIGHTNING or room.LASER
  room.pressSlot(math.random(2) == 1 and gunSkill or room.STORM)
  drive.wait(0.6)
  if drive.shows "ZQ_AlertPanel" then drive.press "ZQ_AlertPanel/alert_confirm_btn" end
  fire()
end

local function changeDelay() server.delay(math.random(3) == 1 and 0.8 * math.random() or 0) end

local function changeCompany()
  if companionSits then
    server.unseat(COMPANION)
    topUp(COMPANION)
    arm(COMPANION)
    if server.ledger(COMPANION).vip == 0 then server.recharge(COMPANION, 5000) end -- for fury and the split gun
    drive.wait(5 * math.random())
  end
  server.seat(COMPANION, ROOM)
  companionSits = true
end

local function leaveAndReturn()
  fire()
  steps.leave_room()
  checkLobbyAndEnter()
end

local function loseTheLink()
  drive.pointer(640, 360, true)
  drive.wait(1 + 2 * math.random())
  server.cut()
  drive.pointer(640, 360, false)
  drive.await(function() return drive.shows "ZQ_AlertPanel" end, 30)
  drive.wait(0.5)
  drive.press "ZQ_AlertPanel/alert_confirm_btn"
  drive.await(function() return drive.scene() == "ZQ_Login" end)
  steps.guest()
  tally.cuts = tally.cuts + 1
  checkLobbyAndEnter()
end

-- Its game then begins in the middle of some later move, if anyone hits it at all.
local function lureBoss()
  server.spawn(me, BOSS)
  server.doom(companionSits and math.random(2) == 1 and COMPANION or me, BOSS)
  fire()
end

-- Once no show covers it.
local function insist(button)
  drive.await(function() return drive.shows(button) end, 60)
  drive.wait(1)
  while not pcall(drive.press, button) do drive.wait(1) end
end

local function drawAtJackpot()
  server.set_jackpot_points(me, 2000 * server.ledger(me).gun_bet)
  drive.await(function() return ZQ_UIMediator.Instance():JackpotTopPanel():CanLottey() end)
  insist "turntable_btn"
  insist "btn_lott"
  insist "ZQ_NewGetAwardPanel/confirm_btn"
  drive.await(function() return not drive.shows "ZQ_NewGetAwardPanel" end)
  tally.draws = tally.draws + 1
end

-- An attempt outlasts the visits in which it is played, bit by bit.
local function playMatch()
  steps.leave_room()
  topUp(me)
  local match = math.random(2) == 1 and "ZQ_MatchPanel" or "ZQ_FreeMatchPanel"
  steps.enter_room(match == "ZQ_MatchPanel" and 9 or 8)
  drive.wait(2)
  if drive.shows(match) then drive.press(match .. "/dialog/sign_up_btn") end
  drive.wait(4)
  fire()
  drive.await(room.shotsHaveEnded, 30)
  steps.leave_room()
  checkLobbyAndEnter()
end

local function chat()
  drive.press "chat_btn"
  drive.press(math.random(2) == 1 and "expression_hd" or "phrase_" .. math.random(6))
  if drive.shows "ZQ_ChatPanel" then drive.pointer(1000, 150, true) drive.pointer(1000, 150, false) end -- it was too soon
end

-- A move may fail only because a show has taken its presses.
local function make(move)
  local made, failure = xpcall(move, debug.traceback)
  if not made and not room.sitThroughShows() then error(failure, 0) end
end

local moves = {
  fire, fire, fire, fire, fire, fire, changeBet, changeBet, useCard, useCard, check, check, check,
  changeDelay, changeCompany, leaveAndReturn, loseTheLink, lureBoss, useWeapon, chat, drawAtJackpot, playMatch,
}

server.seed(SEED)
steps.guest()
me = ZQ_GlobalData.m_iUserId
changeCompany()
checkLobbyAndEnter()

-- In shuffled rounds, so that even a short game has every move.
while Clock.RealNow() < 60 * MINUTES do
  for i = #moves, 1, -1 do
    local pick = math.random(i)
    moves[i], moves[pick] = moves[pick], moves[i]
    if moves[i] == check then check() else make(moves[i]) end
    if server.ledger(me).gold < LEAST_GOLD then make(leaveAndReturn) end
    assert(drive.errors() == 0, "an error was logged")
  end
end
check()
print(("%d minutes: %d checks, %d visits, %d cut links, %d cards, %d draws"):format(
  MINUTES, tally.checks, tally.visits, tally.cuts, tally.cards, tally.draws))
for _, who in ipairs { me, COMPANION } do
  local account = server.ledger(who)
  print(("ledger at %d ms: %d gold, %d gems, level %d"):format(Clock.WallMs(), account.gold, account.gems, account.level))
end
