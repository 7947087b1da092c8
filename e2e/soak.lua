-- Not a coin is lost, anywhere: a long game in company through all rooms, matches, card games and the shop, with bosses
-- that die for somebody, links that are cut, answers that come late and a server that restarts. Whenever a room is quiet,
-- each seat's model, its counters on the screen and the server's ledger must agree, and so must the lobby. Of the player
-- himself these are also his points and his highest bet.
-- SOAK_MINUTES sets its simulated length, and SOAK_SEED another game.

local lobby = require "lobby"
local pastimes = require "pastimes"
local pay = require "pay"
local room = require "room"
local steps = require "steps"

local MINUTES = tonumber(os.getenv "SOAK_MINUTES") or 10
local SEED = tonumber(os.getenv "SOAK_SEED") or 1
local LISTED_ROOMS = { 5, 6, 7, 11, 13, 14, 15, 17, 18, 19, 25, 26, 27, 28, 29 } -- in the rooms' own list
local ROOMS = { 10, table.unpack(LISTED_ROOMS) }
local MATCHES = { [8] = "ZQ_FreeMatchPanel", [9] = "ZQ_MatchPanel" }
local RESULT = "BG_all/dialog/close_btn"
local COMPANION = "captain1"
local LIGHTNING_GUN, LASER_GUN, WINGS, BRONZE_WARHEAD = 1301, 1302, 616, 606
local POINTS = -1
local GOODS = { { "gold", 8 }, { "gems", 3 } }
local BETS, HIGHEST_BET_FOR_GEMS = { 200, 500, 800, 2000 }, 1000
local LEAST_GOLD, LEAST_GEMS, LEAST_ENERGY, LEAST_POINTS = 500000, 100, 500000, 1000000
local MOST = 40000000 -- the counters shorten sums from a hundred million on
local SECONDS_OF_A_SHOW = 200
local AWARD, ALERT, FIRST_PACK, NEXT_ROOM = "ZQ_NewGetAwardPanel", "ZQ_AlertPanel", "ZQ_LuaFirstChargePanel", "ZQ_NextRoomPanel"

local me, roomType, companionSits
local tally = { checks = 0, visits = 0, cuts = 0, restarts = 0, cards = 0, draws = 0, bosses = 0, games = 0, purchases = 0, unlocked = 0 }

local function count(what) tally[what] = tally[what] + 1 end
local function anyOf(list) return list[math.random(#list)] end

local function differenceInOwnMeans()
  local account, seat = server.ledger(me), GDUtil.GamePlayerNode()
  local points, bet = seat:m_iQuibPoint(), seat.m_iCurMaxBetValue_Sever
  if points ~= account.points then return ("the seat has %d points, not %d"):format(points, account.points) end
  if bet ~= account.gun_bet then return ("the seat's highest bet is %d, not %d"):format(bet, account.gun_bet) end
end

local function whatIsOpen()
  if not room.shotsHaveEnded() then return "shots are under way" end
  if server.shows(me) > 0 or companionSits and server.shows(COMPANION) > 0 then return "a show hasn't ended" end
  return room.differenceFromLedger(me) or differenceInOwnMeans() or companionSits and room.differenceFromLedger(COMPANION)
end

local function check()
  if companionSits then server.let_play(COMPANION, false) end
  drive.wait(2)
  local deadline = Clock.RealNow() + SECONDS_OF_A_SHOW
  while room.sitThroughShows() or whatIsOpen() do
    assert(Clock.RealNow() < deadline, ("after %.0f s in room %d: %s"):format(Clock.RealNow(), roomType, whatIsOpen()))
    drive.wait(0.5)
  end
  if companionSits then server.let_play(COMPANION, true) end
  count "checks"
end

local function topUp(who)
  local account = server.ledger(who)
  if account.gold < LEAST_GOLD or account.gold > MOST then server.set_gold(who, 4 * LEAST_GOLD) end
  if account.gems < LEAST_GEMS then server.set_gems(who, 4 * LEAST_GEMS) end
  if account.energy < LEAST_ENERGY or account.energy > MOST then server.set_energy(who, 4 * LEAST_ENERGY) end
end

local function arm(who)
  room.arm(who, math.random(LIGHTNING_GUN, LASER_GUN))
  room.arm(who, WINGS)
  server.set_storm_energy(who, 1000000)
  server.grant(who, BRONZE_WARHEAD, 1)
end

-- Whoever leaves as soon as he has come may stay on the screen, since the two sockets tell of it in any order.
local function changeCompany()
  drive.wait(1)
  if companionSits then
    server.unseat(COMPANION)
    topUp(COMPANION)
    arm(COMPANION)
    if server.ledger(COMPANION).vip == 0 then server.recharge(COMPANION, 5000) end -- for fury and the split gun
    drive.wait(1 + 4 * math.random())
  end
  server.seat(COMPANION, roomType)
  companionSits = true
end

local function goToLobby()
  steps.leave_room()
  lobby.takeGreetings()
end

-- The player's card shows his highest bet. The counter of gold waits for the coins of an award.
local function checkLobby()
  drive.press "player_spr"
  drive.wait(0.6)
  local account, player = server.ledger(me), GDUtil.LobbyPlayerNode()
  for _, amount in ipairs {
    { "gold", account.gold, player.m_iMoney.gold, "money_num_lab" },
    { "gems", account.gems, player:m_iIntegral(), "gem_num_lab" },
    { "points", account.points / 100, player:m_iQuibPoint() / 100, "quibPoint_lab" },
    { "highest bet", account.gun_bet, player.m_iGunBetValue, "gunTf" },
  } do
    local what, owned, modelled, label = table.unpack(amount)
    assert(modelled == owned, ("the lobby knows of %d as %s, not of %d"):format(modelled, what, owned))
    local function agrees() return tonumber((drive.text(label):gsub(",", ""):match "%d+")) == owned end
    assert(pcall(drive.await, agrees), ("the lobby shows %s as %s, not %d"):format(drive.text(label), what, owned))
  end
  drive.press "exit_go"
  drive.wait(0.6)
end

-- Of those that the highest bet opens, another than the last.
local function anyOther(rooms)
  local highest, open = server.ledger(me).gun_bet, {}
  for _, other in ipairs(rooms) do
    if other ~= roomType and ZQ_RoomProfiles.GetEnterMinGunBet(other) <= highest then open[#open + 1] = other end
  end
  return anyOf(open)
end

local function enterAnyRoom()
  lobby.takeGreetings()
  checkLobby()
  topUp(me)
  arm(me)
  roomType = anyOther(ROOMS)
  steps.enter_room(roomType)
  changeCompany()
  count "visits"
end

local function fire()
  for _ = 1, math.random(1, 6) do
    drive.pointer(math.random(330, 1150), math.random(200, 500), true)
    drive.wait(0.1 + 4 * math.random())
  end
  drive.pointer(640, 360, false)
end

local function useCard()
  room.useCard(math.random(room.LOCK, room.GOURD))
  count "cards"
  fire()
end

-- Not every room has them all.
local function useWeapon()
  local gunSkill = server.ledger(me).gun == LIGHTNING_GUN and room.LIGHTNING or room.LASER
  local slot = math.random(2) == 1 and gunSkill or room.STORM
  if not drive.shows("prop_btn_" .. slot) then return end
  room.pressSlot(slot)
  drive.wait(0.6)
  if drive.shows(ALERT) then drive.press(ALERT .. "/alert_confirm_btn") end
  fire()
end

local function changeDelay() server.delay(math.random(3) == 1 and 0.8 * math.random() or 0) end

-- Its game then begins in the middle of some later move, if anyone hits it at all.
local function lureBoss()
  local bosses = server.bosses(me)
  if #bosses == 0 then return end
  local boss = anyOf(bosses)
  server.spawn(me, boss)
  server.doom(math.random(2) == 1 and COMPANION or me, boss)
  count "bosses"
  fire()
end

-- Once no show covers it.
local function insist(button)
  drive.await(function() return drive.shows(button) end, 60)
  drive.wait(1)
  for _ = 1, SECONDS_OF_A_SHOW do
    if pcall(drive.press, button) then return end
    drive.wait(1)
  end
  drive.press(button)
end

local function takeAward()
  insist(AWARD .. "/confirm_btn")
  drive.await(function() return not drive.shows(AWARD) end)
end

local function drawAtJackpot()
  if ZQ_GlobalData.IsEnergyRoom() then return end -- which has none
  server.set_jackpot_points(me, 2000 * server.ledger(me).gun_bet)
  drive.await(function() return ZQ_UIMediator.Instance():JackpotTopPanel():CanLottey() end)
  insist "turntable_btn"
  insist "btn_lott"
  takeAward()
  count "draws"
end

local function chat()
  drive.press "chat_btn"
  drive.press(math.random(2) == 1 and "expression_hd" or "phrase_" .. math.random(6))
  if drive.shows "ZQ_ChatPanel" then drive.pointer(1000, 150, true) drive.pointer(1000, 150, false) end -- it was too soon
end

local function leaveAndReturn()
  fire()
  goToLobby()
  enterAnyRoom()
end

local function changeRooms()
  fire()
  local other = anyOther(LISTED_ROOMS)
  steps.switch_room(other)
  roomType = other
  changeCompany()
  count "visits"
end

-- The client learns only at a login of points that it hasn't bought, and of a bet that it hasn't unlocked.
local function logIn()
  if server.ledger(me).points < LEAST_POINTS then server.grant(me, POINTS, 4 * LEAST_POINTS) end
  server.set_gun_bet(me, anyOf(BETS))
  steps.guest()
end

local function logInAfter(disaster)
  drive.pointer(640, 360, true)
  drive.wait(1 + 2 * math.random())
  disaster()
  drive.pointer(640, 360, false)
  drive.await(function() return drive.shows(ALERT) end, 30)
  drive.wait(0.5)
  drive.press(ALERT .. "/alert_confirm_btn")
  drive.await(function() return drive.scene() == "ZQ_Login" end)
  logIn()
  enterAnyRoom()
end

local function loseTheLink()
  logInAfter(server.cut)
  count "cuts"
end

local function restartServer()
  companionSits = false
  logInAfter(function()
    server.stop()
    drive.wait(1)
    server.start()
  end)
  count "restarts"
end

-- That of an attempt whose last shots these were comes after a while, and the panel to sign up after that.
local function closeResult(signUp)
  local quiet = 0
  while quiet < 4 do
    local open = drive.shows(RESULT) and RESULT or drive.shows(signUp) and signUp .. "/dialog/close_btn"
    quiet = open and pcall(drive.press, open) and 0 or quiet + 1
    drive.wait(1)
  end
end

-- An attempt outlasts the visits in which it is played, bit by bit.
local function playMatch()
  goToLobby()
  topUp(me)
  local match = math.random(8, 9)
  steps.enter_room(match)
  drive.wait(2)
  if drive.shows(MATCHES[match]) then drive.press(MATCHES[match] .. "/dialog/sign_up_btn") end
  drive.wait(4)
  fire()
  drive.await(room.shotsHaveEnded, 30)
  closeResult(MATCHES[match])
  goToLobby()
  enterAnyRoom()
end

local function playSmallGame()
  goToLobby()
  topUp(me)
  pastimes[anyOf { "KXDDZ", "DZPK", "LHDB" }]()
  count "games"
  enterAnyRoom()
end

local function buy()
  pay.chooseCard(table.unpack(anyOf(GOODS)))
  drive.await(function() return drive.shows "quibPoint_label" end)
  local points, text = server.ledger(me).points // 100, drive.text "quibPoint_label"
  assert(text:find("当前：" .. points .. "点券"), ("the shop says %s, not %d"):format(text, points))
  insist "confirm_button"
  takeAward()
  count "purchases"
end

-- On a new day, since only so much may be spent on one.
local function goShopping()
  goToLobby()
  topUp(me)
  steps.backToLogin()
  server.next_day()
  logIn()
  lobby.takeGreetings()
  drive.press "shop_btn"
  buy()
  enterAnyRoom()
end

local function buyInRoom()
  if ZQ_GlobalData.IsEnergyRoom() then return end -- where that button exchanges gold
  steps.menu "rechare_btn"
  drive.wait(1)
  if drive.shows(FIRST_PACK) then drive.press(FIRST_PACK .. "/dialog/close_btn") end -- the shop follows
  drive.wait(1)
  buy()
end

-- The picker begins with the highest bet, unless the room allows less.
local function pickBet()
  room.pickAnyBet()
  if ZQ_GlobalData.IsEnergyRoom() then return end -- which has bets of its own
  local highest = math.min(server.ledger(me).gun_bet, ZQ_RoomProfiles.GetMaxGunBet(roomType))
  local first = drive.text("gunBetItem1/betValueLab"):match "](%d+)"
  assert(tonumber(first) == highest, ("the picker begins with %s, not %d"):format(first, highest))
end

local function unlockBet()
  local bet = server.ledger(me).gun_bet
  if bet >= HIGHEST_BET_FOR_GEMS then return end
  GDUtil.GamePlayerNode():BuyUnlockBet()
  drive.await(function() return server.ledger(me).gun_bet > bet end)
  drive.wait(3)
  if drive.shows(NEXT_ROOM) then drive.press(NEXT_ROOM .. "/body/close_btn") end
  count "unlocked"
end

-- A move may fail only because a show has taken its presses, which the octopus's shade still does while it fades.
local function make(move)
  local made, failure = xpcall(move, debug.traceback)
  if not made and not room.sitThroughShows() and not failure:find "OctopusPanel/shade" then error(failure, 0) end
end

local moves = {
  fire, fire, fire, fire, fire, fire, pickBet, pickBet, useCard, useCard, check, check, check, changeDelay, changeCompany,
  leaveAndReturn, changeRooms, changeRooms, changeRooms, loseTheLink, restartServer, lureBoss, lureBoss, lureBoss, useWeapon, chat,
  drawAtJackpot, playMatch, playSmallGame, goShopping, buyInRoom, unlockBet, unlockBet,
}

server.seed(SEED)
Settings.Set("start_gun_bet", "2000")
Settings.Set("start_gold", tostring(4 * LEAST_GOLD))
steps.guest()
me = ZQ_GlobalData.m_iUserId
server.company(true)
server.recharge(me, 50000) -- to the highest VIP level, lest a rise cover the rooms
steps.backToLogin()
server.next_day() -- or that would count as today's purchases
logIn()
enterAnyRoom()

-- In shuffled rounds, so that even a short game has every move.
while Clock.RealNow() < 60 * MINUTES do
  for i = #moves, 1, -1 do
    local pick = math.random(i)
    moves[i], moves[pick] = moves[pick], moves[i]
    if moves[i] == check then check() else make(moves[i]) end
    if server.ledger(me).gold < LEAST_GOLD then make(leaveAndReturn) end
    assert(drive.errors() == 0, "an error was logged")
    assert(GDUtil.GamePlayerNode().iTotalErrorNum == 0, "the server has refused an honest shot")
  end
end
check()
local done = {}
for what, times in pairs(tally) do done[#done + 1] = times .. " " .. what end
table.sort(done)
print(("%d minutes: %s"):format(MINUTES, table.concat(done, ", ")))
for _, who in ipairs { me, COMPANION } do
  local account = server.ledger(who)
  print(("ledger at %d ms: %d gold, %d gems, level %d"):format(Clock.WallMs(), account.gold, account.gems, account.level))
end
