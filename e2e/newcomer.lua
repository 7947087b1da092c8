-- A stranger's road through the whole game, from an empty data folder and by presses alone: the tutorial, the first task, a
-- purchase with pretend money, the ladder of bets, the forge, every room, both matches and the four small games.
local aquarium = require "aquarium"
local centre = require "centre"
local choosers = require "choosers"
local lessons = require "lessons"
local pastimes = require "pastimes"
local pay = require "pay"
local room = require "room"
local steps = require "steps"

local REEF, CLIFFS, FOREST, TEMPLE, PARTY, MACHINE = 5, 28, 13, 14, 15, 17
local OPEN_FROM_1000 = { 7, 18, 25, 6, 10, 26, 27, 29, 11, 19 }
local FREE_MATCH, PRIZE_MATCH = { 8, "ZQ_FreeMatchPanel" }, { 9, "ZQ_MatchPanel" }
local HIGHEST_BET_FOR_GEMS, HIGHEST_ENTRY_BET = 1000, 2000
local CRYSTALS = { [350] = 8, [351] = 8, [352] = 7, [353] = 5 } -- enough for a try or two
local ALERT = "ZQ_AlertPanel"

local function me() return server.ledger(ZQ_GlobalData.m_iUserId) end

local function press(name, seconds)
  drive.press(name)
  drive.wait(seconds or 1)
end

-- At those that pay well, if there are any.
local function fire(seconds)
  room.fire(seconds, function(fish) return GDUtil.GameTableItem():IsAwardFish(fish:GetFishEntityData().FishID) end)
end

local function visit(roomType, seconds)
  steps.enter_room(roomType)
  drive.wait(1)
  fire(seconds or 6)
  steps.picture("newcomer_room_" .. roomType)
  room.settle(ZQ_GlobalData.m_iUserId)
  steps.leave_room()
end

local function beginAsGuest()
  Settings.Set("start_with_tutorial", "1")
  steps.toLoginScreen()
  steps.picture "newcomer_login"
  drive.press "guest_btn"
  lessons.take()
end

local function doTheFirstTask()
  fire(10)
  drive.await(function() return me().newcomer_task.done > 0 end, 60)
  room.settle(ZQ_GlobalData.m_iUserId)
  steps.leave_room()
end

local function signIn()
  drive.await(function() return drive.shows "lb_fuliCenterPanel" end)
  drive.wait(1)
  steps.picture "newcomer_welfare"
  centre.signIn()
  centre.close()
  steps.picture "newcomer_lobby"
end

-- The balance doesn't cover it, so points are bought first; the purchase raises the VIP level.
local function buy(tab, place)
  press "shop_btn"
  pay.chooseCard(tab, place)
  drive.wait(0.5)
  press "recommendAmount_button"
  steps.picture("newcomer_pays_for_" .. tab)
  pay.code()
  steps.takeAward()
  drive.await(function() return drive.shows "ZQ_VipPanel" end)
  drive.wait(7)
  press "ZQ_VipPanel/root/dialog/close_btn"
end

-- The padlock at the left edge.
local function unlockBets()
  steps.enter_room(REEF)
  drive.wait(1)
  while me().gun_bet < HIGHEST_BET_FOR_GEMS do press("root/control", 1.5) end
  steps.picture "newcomer_unlocked"
  fire(6)
  room.settle(ZQ_GlobalData.m_iUserId)
  steps.leave_room()
  drive.await(function() return drive.shows "ZQ_LbPiggyYinhPanel" end) -- from a certain bet on it may be broken
  drive.wait(0.5)
  press "ZQ_LbPiggyYinhPanel/close_btn"
end

local function hasCrystals()
  for id, count in pairs(CRYSTALS) do
    if (me().props[id] or 0) < count then return false end
  end
  return true
end

local function catchCrystals()
  if hasCrystals() then return end
  steps.enter_room(CLIFFS)
  drive.wait(1)
  repeat fire(20) until hasCrystals()
  steps.picture "newcomer_crystals"
  room.settle(ZQ_GlobalData.m_iUserId)
  steps.leave_room()
end

-- The tile of a room that asks for more leads to the forge.
local function forge()
  require("entrances." .. TEMPLE)()
  steps.dismissAlert()
  drive.wait(1)
  while me().gun_bet < HIGHEST_ENTRY_BET and hasCrystals() do
    press("ZQ_GunForgePanel/root/forge_btn", 4)
    steps.picture "newcomer_forges"
    drive.await(function() return not ZQ_GunForgePanel.GetInstance().forging end)
    drive.wait(1)
    if drive.shows(ALERT) then press(ALERT .. "/alert_confirm_btn") end
  end
  press "ZQ_GunSystemPanel/root/btnReturn"
  choosers.close()
end

-- The energy for these rooms begins with what a letter brings.
local function playForEnergy()
  press "letter_btn"
  press "letter_1/receive_spr"
  steps.takeAward()
  press "close_spr"
  steps.enter_room(PARTY)
  drive.wait(1)
  fire(1)
  drive.await(function() return drive.shows "ZQ_PowerExchangePanel" end)
  drive.wait(1)
  press "ZQ_PowerExchangePanel/exchange_btn"
  steps.picture "newcomer_energy"
  press "ZQ_PowerExchangePanel/dialog/close_btn"
  fire(6)
  steps.picture "newcomer_room_15"
  room.settle(ZQ_GlobalData.m_iUserId)
  steps.leave_room()
  visit(MACHINE)
end

local function playMatch(match)
  local roomType, panel = table.unpack(match)
  steps.enter_room(roomType)
  drive.await(function() return drive.shows(panel) end)
  drive.wait(1)
  press(panel .. "/dialog/sign_up_btn", 4)
  fire(10)
  steps.picture("newcomer_match_" .. roomType)
  drive.await(room.shotsHaveEnded, 20)
  steps.leave_room()
end

local function keepPets()
  aquarium.followTheGuide(ZQ_GlobalData.m_iUserId)
  steps.picture "newcomer_aquarium"
  steps.leave_game()
end

server.seed(9)
beginAsGuest()
doTheFirstTask()
signIn()
buy("gems", 4)
buy("gold", 8)
unlockBets()
for _, roomType in ipairs(OPEN_FROM_1000) do visit(roomType) end
repeat
  catchCrystals()
  forge()
until me().gun_bet >= HIGHEST_ENTRY_BET
visit(FOREST)
visit(TEMPLE)
playForEnergy()
playMatch(FREE_MATCH)
playMatch(PRIZE_MATCH)
keepPets()
for _, game in ipairs { "KXDDZ", "DZPK", "LHDB" } do pastimes[game]() end
assert(GDUtil.LobbyPlayerNode().m_iMoney.gold == me().gold, "the lobby's gold isn't the ledger's")
