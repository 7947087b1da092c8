-- What scripts do in the aquarium. `who` is the player's account.
local steps = require "steps"

local aquarium = {}

local MOONSTONE = 433
aquarium.HUNGRY, aquarium.RIPENING, aquarium.RIPE = 0, 1, 2

function aquarium.me() return GDUtil.myPlay() end

-- How many pets in the water are in that state.
function aquarium.count(state)
  local count = 0
  for _, pet in pairs(ZQ_FishPetContain.Instance().m_dicCurPet) do
    if pet:GetCurPetStatus() == state then count = count + 1 end
  end
  return count
end

function aquarium.panels() return ZQ_FPMainMediator.Instance() end

-- Presses a widget of the panel "ZQ_FP<panel>Panel" once that has come in.
function aquarium.press(panel, widget)
  local root = ("ZQ_FP%sPanel_prefab"):format(panel)
  local component = drive.find(root):GetComponent(("ZQ_FP%sPanel"):format(panel))
  drive.await(function() return component.m_status == TweenedPanel.PanelStatus.ALREADY_ENTER_SCREEN end)
  drive.press(root .. "/" .. widget)
  drive.wait(0.45)
end

-- From the lobby. It takes the day's award, and closes the ship's order if that follows.
function aquarium.enter()
  steps.enter_game "FishPet"
  if not drive.shows "receive_btn" then return end
  steps.picture "aquarium_login"
  assert(not drive.shows "dolphin", "the guide speaks behind the day's award")
  aquarium.press("ContinousLogin", "receive_btn")
  drive.wait(2)
  if drive.shows "ZQ_FPShipTaskPanel_prefab" then aquarium.press("ShipTask", "dialog/close_btn") end
end

-- Until no drop flies, no pellet is in the water, and the server has heard of everything.
function aquarium.settle()
  drive.wait(0.7)
  drive.await(function() return aquarium.panels():IsSettled() end, 60)
end

-- Presses the food button until nobody is hungry, and buys a bag whenever it is offered.
function aquarium.feedAll()
  for _ = 1, 40 do
    if aquarium.count(aquarium.HUNGRY) == 0 then return end
    drive.press("fish_food_btn")
    drive.wait(0.6)
    if drive.shows("ZQ_AlertPanel") then drive.press("ZQ_AlertPanel/alert_confirm_btn") end
    drive.wait(1)
    drive.await(function() return aquarium.count(aquarium.HUNGRY) == 0 or not next(ZQ_FishPetFoodContain.Instance().m_dicFood) end, 30)
  end
  error "the pets stay hungry"
end

-- Settles, and compares model and counters with the ledger, which it returns.
function aquarium.agree(who)
  aquarium.settle()
  local me, kept = aquarium.me(), server.aquarium(who)
  local function same(what, here, there)
    assert(here == there, ("%s: the client has %s, and the server %s"):format(what, here, there))
  end
  same("money", me.m_iFishMoney, kept.money)
  same("the money counter", tonumber(drive.text "fish_money_lab"), kept.money)
  same("the level", me.m_iAquariumLevel, kept.level)
  same("the level counter", tonumber(drive.text "self_info_part/level_lab"), kept.level)
  same("experience", me.m_iAquariumExp, kept.experience)
  same("capacity", me.m_iAquariumCapacity, kept.capacity)
  same("energy", me.m_iEnergy, kept.energy)
  same("love", me.m_iFriendlyDegree, kept.degree)
  for id, count in pairs(kept.props) do same("prop " .. id, me:PropCount(id), count) end
  for _, prop in ipairs(me.m_lisFishPetProp) do same("prop " .. prop.iPropId, prop.iPropNum, kept.props[prop.iPropId] or 0) end

  local pets = 0
  for id, pet in pairs(kept.pets) do
    local known = assert((pet.iPosStatus == 0 and me.m_dicFishPetInBowl or me.m_dicFishPetInWarehouse)[id], "the client lacks a pet")
    for _, field in ipairs { "iFishId", "iFishGrowPeriod", "iHarvestTime", "iEnergy" } do same(field .. " of pet " .. id, known[field], pet[field]) end
    pets = pets + 1
  end
  same("the number of pets", me:GetAllFishPetNum(), pets)
  return kept
end

-- Waits for that guide to be at that step and to have had its say; then presses its spotlight, or else turns the page.
function aquarium.follow(guide, step, picture)
  local panel = aquarium.panels().m_pFPNewGuiderPanel
  drive.await(function()
    return panel.m_iCurGuideType == ZQ_FPNewGuiderPanel.Guide[guide] and panel.m_iCurStep == step
      and panel.tip_lab:Text():sub(-1) ~= "_" and (drive.shows "mask_spr" or drive.shows "dolphin")
  end, 20)
  drive.wait(0.5)
  if picture then steps.picture("aquarium_guide_" .. picture) end
  drive.press(drive.shows "mask_spr" and "mask_spr" or "collider_spr")
end

-- From the level-up panel to the page that expands.
function aquarium.takeLevel()
  drive.await(function() return drive.shows "JL" end)
  drive.wait(0.5)
  steps.picture "aquarium_level"
  if drive.shows "unlock/confirm_btn" then aquarium.press("Upgrade", "unlock/confirm_btn") end
  steps.picture "aquarium_level_room"
  aquarium.press("Upgrade", "expand/expand_btn")
end

-- The first visit, from the lobby: a dolphin leads through it.
function aquarium.followTheGuide(who)
  aquarium.enter()
  assert(SoundManager.GetInstance():GetPlayingMusicName() == "FP_bgm_1", "the aquarium has no music")
  aquarium.follow("kHarvest", 2, "welcome")
  aquarium.follow("kHarvest", 3)
  aquarium.follow("kHarvest", 4)
  aquarium.follow("kHarvest", 5, "harvest")
  aquarium.settle()
  aquarium.follow("kRareProp", 1, "moonstone")
  aquarium.follow("kRareProp", 2, "backpack")
  aquarium.follow("kRareProp", 3, "offer")
  aquarium.follow("kHarvest", 7)
  aquarium.takeLevel()
  local kept = aquarium.agree(who)
  assert(kept.level == 2 and kept.props[MOONSTONE] == 1, "the first two harvests give a level and a moonstone")

  aquarium.follow("kExpand", 1, "expand")
  assert(steps.dismissAlert() == "恭喜解锁成功！" and aquarium.agree(who).capacity == 3)
  aquarium.follow("kBuyPet", 1)
  aquarium.follow("kBuyPet", 2, "shop")
  aquarium.follow("kBuyPet", 3, "buy")
  drive.wait(1)
  steps.picture "aquarium_award"
  aquarium.follow("kFeed", 1, "feed")
  aquarium.follow("kInfo", 1)
  aquarium.follow("kInfo", 2, "bowl")
  drive.wait(0.5)
  assert(not drive.shows "collider_spr" and ZQ_GlobalData.g_fBgVolum == 1, "the guide hasn't ended")
  aquarium.feedAll()
  aquarium.agree(who)
end

return aquarium
