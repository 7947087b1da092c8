-- A newcomer follows the guide, and then comes back day after day until the tenth level: to harvest, feed, expand, buy and
-- exchange, to load the ship, to help the neighbours and to draw. Model, counters and ledger agree after every step, and
-- after a restart of the server. To keep the days few, the player is given money and the materials for three whales.
local steps = require "steps"
local aquarium = require "aquarium"

local WHO = "keeper01"
local GUN_BET_OF_THE_SMALL_GAMES = 100
local WHALE, MONEY = 165, 431
local FOR_A_WHALE = { [436] = 2, [435] = 4, [415] = 20 }
local FULL_LOVE, SLOT_OF_GOLD = 50, 2

local press, panels, me = aquarium.press, aquarium.panels, aquarium.me
local function agree() return aquarium.agree(WHO) end

local function expand()
  local capacity = me().m_iAquariumCapacity
  press("AquariumInfo", "expand_part/expand_spr/expand_confirm_btn")
  assert(steps.dismissAlert() == "恭喜解锁成功！" and agree().capacity > capacity)
end

-- After whatever may have brought levels.
local function growWithTheLevel()
  agree()
  if not drive.shows "ZQ_FPUpgradePanel_prefab" then return end
  aquarium.takeLevel()
  while me().m_iAquariumLevel >= panels().m_pFPAquariumInfoPanel.m_expandManage.m_iUnlockLev do expand() end
  if drive.shows "collider_spr" then
    aquarium.follow("kShip", 1, "ship")
    aquarium.follow("kShip", 2)
    press("ShipTask", "dialog/close_btn")
  else
    press("AquariumInfo", "dialog/closed_btn")
  end
end

local function harvest()
  assert(aquarium.count(aquarium.RIPE) > 0, "no pet has ripened overnight")
  drive.press "harvest_btn"
  growWithTheLevel()
end

local function hasRoom() return me():GetFishPetNumInBowl() < me().m_iAquariumCapacity end

local function exchangeForAWhale()
  drive.press "ZQ_FPOperationPanel_prefab/exchange_btn"
  press("Exchange", "exchange_btn_2")
  press("Exchange", "exchange_part/exchange_item_1/exchange_btn")
  agree()
end

local function buyTheNewestPet()
  local kinds = ZQ_FishPetProfiles.GetFishsByLevel(me().m_iAquariumLevel)
  InsideMsgUtil.SendInsideMsg("fpCallFishSeedShopPanel", kinds[#kinds]) -- as a bond's button does
  for i, card in ipairs(panels().m_pFPShopPanel.m_petShopManage.m_lisPetItems) do
    if card.arrow_spr.gameObject:ActiveSelf() then press("Shop", ("fish_pet_part/pet_item_contain/pet_item_%d/buy_btn"):format(i - 1)) end
  end
  press("BuyFish", "buy_btn")
  agree()
  press("Shop", "dialog/close_btn")
end

local function fillTheBowl()
  while hasRoom() do
    if me():PropCount(436) >= FOR_A_WHALE[436] and me():PropCount(415) >= FOR_A_WHALE[415] then exchangeForAWhale() else buyTheNewestPet() end
  end
end

-- Harvests for each friend in turn, until the love is full or the energy gone.
local function helpTheNeighbours()
  press("RankingList", "arrow_btn")
  steps.picture "aquarium_ranking"
  press("RankingList", "rank_show/friend_btn")
  drive.await(function() return drive.shows "single_friend_0" end)
  drive.press "single_friend_0/visit_btn"
  drive.wait(1)
  steps.picture "aquarium_visit"
  press("RankingList", "arrow_btn")
  local love = server.aquarium(WHO).degree
  for friend = 1, #ZQ_GlobalData.m_listFriendAquariumInfoDetail do
    if drive.shows "ZQ_FPUpgradePanel_prefab" then growWithTheLevel() end
    if friend > 1 then press("Friend", "buttons/right_btn") end
    drive.wait(0.5)
    for id, pet in pairs(ZQ_FishPetContain.Instance().m_dicCurPet) do
      if pet:GetCurPetStatus() == aquarium.RIPE and server.aquarium(WHO).degree < FULL_LOVE then
        InsideMsgUtil.SendInsideMsg("fpClickPet", id) -- as a tap does
        drive.wait(0.25)
      end
    end
  end
  growWithTheLevel()
  assert(me().m_iFriendlyDegree > love, "the help has earned no love")
  press("Friend", "buttons/return_btn")
end

local function draw()
  local gold = server.ledger(WHO).gold
  server.force("aquarium draw", SLOT_OF_GOLD)
  drive.press "aquarium_main_part/lott_btn"
  press("FriendLott", "stand/lott_btn")
  drive.wait(10.2)
  steps.picture "aquarium_draw"
  drive.await(function() return drive.shows "prop0/money_spr" end)
  assert(agree().degree == 0 and server.ledger(WHO).gold == gold + 1000, "the draw hasn't paid its gold")
end

-- The goods of the order that waits, so that it can be loaded at the next entry.
local function provideGoods()
  local order = me().m_aquariumShipTaskInfo
  for i, id in ipairs(order.m_lisCostFishId) do
    if ZQ_PetPropProfiles.GetPetPropAttri(id) then server.aquarium_give(WHO, id, order.m_lisCostFishNum[i]) else server.aquarium_raise(WHO, id) end
  end
end

local function loadTheShip()
  local order = me().m_aquariumShipTaskInfo.m_iTaskId
  press("ShipTaskEntry", "shiptask_btn")
  drive.press "award_0/award_spr"
  steps.picture "aquarium_ship"
  press("ShipTask", "board/buttons/confirm_btn")
  steps.picture "aquarium_ship_award"
  growWithTheLevel()
  assert(me().m_aquariumShipTaskInfo.m_iTaskId == order + 1, "no other ship is on its way")
end

local function nextDay()
  steps.leave_game()
  server.next_day()
  aquarium.enter()
  agree()
end

server.seed(20)
steps.register(WHO, "secret99")
steps.backToLogin()
server.set_gun_bet(WHO, GUN_BET_OF_THE_SMALL_GAMES)
steps.login(WHO, "secret99")
aquarium.followTheGuide(WHO)

for id, count in pairs(FOR_A_WHALE) do server.aquarium_give(WHO, id, 3 * count) end
server.aquarium_give(WHO, MONEY, 20000)
local hasDrawn
for day = 2, 15 do
  nextDay()
  harvest()
  if not hasDrawn then helpTheNeighbours() end
  if me().m_iFriendlyDegree == FULL_LOVE then hasDrawn = draw() or true end
  if me().m_iAquariumLevel >= 10 then break end
  fillTheBowl()
  aquarium.feedAll()
  agree()
end
assert(hasDrawn and me().m_iAquariumLevel >= 10 and me():CheckFishPetInBowl(WHALE), "two weeks weren't enough")

provideGoods()
steps.leave_game()
server.stop()
Clock.SetWallMs(Clock.WallMs() + 3600 * 1000) -- the ship comes in
server.start()
aquarium.enter()
agree()
server.delay(0.4)
loadTheShip()
server.delay(0)
steps.leave_game()
assert(GDUtil.LobbyPlayerNode().m_iMoney.gold == server.ledger(WHO).gold, "the lobby's gold isn't the ledger's")
