-- Somebody who plays an hour a day and never pays finds a higher bet open every other day until 2,000, and then every week.
-- WEEKS plays so many, from a newcomer's first hour on, and says what opened when, and whether the gold sufficed for it;
-- WEEKS_SEED plays another game. Without it, only the days until 3,000 are played, of each hour only the first minutes, and a
-- bet of 1,000 is there on the third day.

local centre = require "centre"
local lobby = require "lobby"
local lott = require "lott"
local room = require "room"
local steps = require "steps"

local WEEKS = tonumber(os.getenv "WEEKS")
local SEED = tonumber(os.getenv "WEEKS_SEED") or 1
local REEF, TURTLE = 5, 41
local HOUR, SAMPLE = 3600, 120 -- seconds
local MS_A_DAY = 86400000
local SHOTS_TO_SPARE = 300 -- for which a careful player's gold must last
local HIGHEST_BET_FOR_GEMS, GOAL_OF_THE_SHORT_WAY, TOP = 1000, 3000, 10000
local DAY_OF_1000 = 3
local BET_OF_EVERY_OTHER_DAY, DAYS_AT_FIRST, DAYS_LATER = 2000, 2, 7 -- within which the next bet opens
local HAMMER_PART, PARTS_OF_A_HAMMER, BET_FOR_THE_PIG = 292, 3, 30
local FIRST_CRYSTAL, ESSENCE = 350, 354
local SECONDS_UNTIL_RELIEF, GIFT_IS_DUE = 300, 2
local CARD_FOR_TASK = { [206] = room.LOCK, [207] = room.FREEZE }
local ALERT, FORGE = "ZQ_AlertPanel", "ZQ_GunForgePanel"
local GIFT = "ZQ_GameGetAwardPanel/confirm_btn"

local me
local shares, isBroke = {}, false -- of today: the bets that were fired, each as a part of the highest

local function ledger() return server.ledger(me) end
local function seat() return GDUtil.GamePlayerNode() end

local function press(name, seconds)
  drive.press(name)
  drive.wait(seconds or 0.5)
end

local function chooseBet()
  local account, chosen = ledger(), 1
  table.insert(shares, seat().m_iCurBetValue / account.gun_bet)
  for _, bet in ipairs(ZQ_GlobalData.m_allBet) do
    if bet <= account.gun_bet and bet * SHOTS_TO_SPARE <= account.gold then chosen = bet end
  end
  if seat().m_iCurBetValue ~= chosen then seat():ChangeBetReq(chosen) end
  isBroke = isBroke or account.gold == 0
end

local function drawLottery()
  if seat().m_iCurAwardFishNum < seat().m_iNeedAwardFishNum then return end
  if not pcall(lott.open) or not drive.shows "bottom/confirm_btn" then return end -- a show has just begun
  press "bottom/confirm_btn"
  if drive.shows(ALERT) then press(ALERT .. "/alert_confirm_btn") end
  lott.pick(2)
end

-- A newcomer's tasks ask for two of them.
local function useCards()
  local task = ledger().newcomer_task
  if task and CARD_FOR_TASK[task.kind] then room.useCard(CARD_FOR_TASK[task.kind]) end
end

-- All that a room gives for nothing, and the bets that gems unlock.
local function takeOffers()
  if ledger().gun_bet < HIGHEST_BET_FOR_GEMS and seat():m_iIntegral() >= seat().m_iNextBetRedGemValue then seat():BuyUnlockBet() end
  local offer = ZQ_UIMediator.Instance():PlaneInfoPanel()
  if offer:GetIsReadyGetRelief() then offer:GetRelief() end
  if seat().m_iOnlineGiftState == GIFT_IS_DUE then DispatcherUtil.SendMsg(OnlineGiftMsgType.UDP_ONLINE_GIFT, "\0", GDUtil.GameGlobalParam().m_strFishChildKey) end
  drive.wait(0.5)
  if drive.shows(GIFT) then press(GIFT) end
  steps.decline_offers()
  drawLottery()
end

-- What the rest of a sampled hour would have brought for the tasks of the week, of which `before` tells the counts.
local function countTheRest(before)
  local after = ledger().weekly_tasks
  for task, deed in pairs { [2] = { "win_gold", 0 }, [3] = { "kill_fish", 0 }, [7] = { "kill_fish", TURTLE } } do
    server.count_deed(me, deed[1], deed[2], (after[task] - (before[task] or 0)) * (HOUR // SAMPLE - 1))
  end
  server.count_deed(me, "draw_lottery")
end

local function fish()
  local before = ledger().weekly_tasks
  if not WEEKS then server.set_play_seconds(me, HOUR - SAMPLE) end
  steps.enter_room(REEF)
  drive.wait(1)
  local stop = Clock.RealNow() + (WEEKS and HOUR or SAMPLE)
  while Clock.RealNow() < stop do
    room.sitThroughShows()
    takeOffers()
    useCards()
    chooseBet()
    room.fire(10)
  end
  room.sitThroughShows()
  takeOffers() -- the last gift is for a full hour
  room.settle(me)
  if not WEEKS then countTheRest(before) end
  server.count_deed(me, "join_free_match") -- which takes nothing but time
  steps.leave_room()
  lobby.takeGreetings()
end

-- One that has been claimed before says so.
local function claimLetters()
  press("letter_btn", 1)
  for row = 1, 3 do
    if drive.shows(("letter_%d/receive_spr"):format(row)) then
      press(("letter_%d/receive_spr"):format(row), 1)
      if drive.shows(ALERT) then press(ALERT .. "/alert_confirm_btn") else steps.takeAward() end
    end
  end
  press "close_spr"
end

local function takeRelief()
  centre.open "relief"
  drive.wait(SECONDS_UNTIL_RELIEF)
  press("get_money_btn", 1)
  lobby.takeGreetings()
end

local function claimWelfare()
  centre.claimGoals(me)
  centre.claimTasks("daily", me)
  centre.claimTasks("weekly", me)
  local account = ledger()
  local hasHammer = (account.props[HAMMER_PART] or 0) >= PARTS_OF_A_HAMMER
  if hasHammer and account.gun_bet >= BET_FOR_THE_PIG and account.piggy_bank > 0 then centre.breakPigs() end
  lobby.takeGreetings()
end

local function canForge()
  local player = GDUtil.LobbyPlayerNode()
  for colour = 0, 3 do
    if player:GetPropNum(FIRST_CRYSTAL + colour) < player["m_iNeedMaterial" .. colour] then return false end
  end
  return player.m_iNextWeaponLevel > 0
end

-- As often as the crystals last, and with essence when there is enough, which makes it certain.
local function forge()
  press("forge_btn", 1)
  press "btnGunForging/unselected/Label"
  drive.await(function() return GDUtil.LobbyPlayerNode().m_iNextWeaponLevel ~= -1 end)
  while canForge() do
    local player = GDUtil.LobbyPlayerNode()
    if player:GetPropNum(ESSENCE) >= player.m_iSucNeedEssence and not drive.shows "tick_spr" then press "tick_btn" end
    press(FORGE .. "/root/forge_btn", 4)
    drive.await(function() return not ZQ_GunForgePanel.GetInstance().forging end)
    drive.wait(1)
    if drive.shows(ALERT) then press(ALERT .. "/alert_confirm_btn") end
  end
  press "ZQ_GunSystemPanel/root/btnReturn"
end

local function median(values)
  table.sort(values)
  return values[#values // 2 + 1]
end

local function playADay()
  shares, isBroke = {}, false
  lobby.takeGreetings()
  if drive.shows "letter_btn/hong_spr" then claimLetters() end
  centre.signIn()
  centre.spin()
  centre.close()
  if ledger().gold == 0 then takeRelief() end
  fish()
  claimWelfare()
  if ledger().gun_bet >= HIGHEST_BET_FOR_GEMS then forge() end
end

server.seed(SEED)
local firstMorning = Clock.WallMs()
Settings.Set("start_level", "1")
Settings.Set("start_gun_bet", WEEKS and "3" or "300")
Settings.Set("start_gold", WEEKS and "2000" or "40000")
steps.guest()
me = ZQ_GlobalData.m_iUserId

local goal, lastDay = WEEKS and TOP or GOAL_OF_THE_SHORT_WAY, WEEKS and 7 * WEEKS or math.huge
local day, bet, openedOn = 1, ledger().gun_bet, 1
local medians, daysBroke = {}, 0
while true do
  playADay()
  medians[day] = median(shares)
  if isBroke then daysBroke = daysBroke + 1 end
  local account = ledger()
  if account.gun_bet > bet then
    bet, openedOn = account.gun_bet, day
    print(("day %d opens a bet of %d to whoever has %d gold and %d gems"):format(day, bet, account.gold, account.gems))
  end
  if bet >= goal or day >= lastDay then break end
  local patience = bet < BET_OF_EVERY_OTHER_DAY and DAYS_AT_FIRST or DAYS_LATER
  assert(day - openedOn < patience, ("after a bet of %d, nothing has opened for %d days"):format(bet, day - openedOn))
  steps.backToLogin()
  Clock.SetWallMs(firstMorning + day * MS_A_DAY) -- at the same time again, lest midnight come into an hour
  day = day + 1
  if not WEEKS and day == DAY_OF_1000 then server.set_gun_bet(me, HIGHEST_BET_FOR_GEMS) end
  steps.guest()
end
if WEEKS then
  print(("the median bet of an hour was %.1f %% of the highest; broke on %d of %d days"):format(100 * median(medians), daysBroke, day))
end
