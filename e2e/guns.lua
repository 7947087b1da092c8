-- A player collects, equips, renews and improves guns and wings, and climbs the ladder of bets: crystals that are caught
-- in a room are forged there and in the lobby, until a room opens that asks for more than 1,000. Model, screen and ledger
-- agree after each step, and after a restart of the server.

local room = require "room"
local steps = require "steps"

local WHO, PASSWORD = "gunner1", "secret1"
local LIGHTNING, WAR_GOD, HEART, STORM, SUNSET = 1301, 1420, 1105, 616, 617
local CRYSTALS, ESSENCE, BALLS = { 350, 351, 352, 353 }, 354, 355
local FRAGMENT, ROCKET = 10000 + HEART, 605
local PANEL, FORGE = "ZQ_GunSystemPanel", "ZQ_GunForgePanel"
local AWARD_FISH = 49

local function ledger() return server.ledger(WHO) end
local function collection() return ZQ_GunSystemPanel.GetInstance() end
local function openTab(name)
  drive.press(name .. "/unselected/Label")
  drive.wait(0.4)
end

local function close()
  drive.press(PANEL .. "/root/btnReturn")
  drive.wait(0.3)
end

local function choose(id)
  for _, list in ipairs { collection().m_listGunItems, collection().m_listWingItems } do
    for _, item in ipairs(list) do
      if item:GetItemID() == id and item.mObj:ActiveInHierarchy() then
        local view = id < 1000 and collection().wingsScrollView or collection().GunScrollView
        view:MoveRelative { 0, -view.gameObject:PointToLocal(item.mObj:Position()).y, 0 }
        view:RestrictWithinBounds(true)
        drive.wait(0.1)
        if not item:IsLocked() or not drive.shows(item.mObj.name .. "/sprChoosed") then drive.press(item.mObj.name) end
        return drive.wait(0.3)
      end
    end
  end
  error("the collection doesn't list " .. id)
end

local function pressOwnGun()
  drive.press "part_0/weizhi"
  drive.wait(0.6)
end

-- The player's bag, and with `bagToo` that of the lobby, from which a room forges, have what the ledger has.
local function agree(what, bagToo)
  drive.wait(0.3)
  local account, bags = ledger(), { GDUtil.myPlay(), bagToo and GDUtil.myPlayAll().ZQ_Lobby or nil }
  for place, bag in ipairs(bags) do
    for id = 350, 355 do
      local has, owns = bag:GetPropNum(id), account.props[id] or 0
      assert(has == owns, ("after %s, prop %d: %d in bag %d, %d in the ledger"):format(what, id, has, place, owns))
    end
  end
  assert(GDUtil.myPlay().m_iEquipGunSeatPropId == (account.wings or 0), "the wings differ after " .. what)
end

-- Presses the forge's button and sees the show through. Luck is 1 or 0.
local function forgeGun(luck, picture)
  local before = ledger().gun_bet
  server.force("forge", luck)
  drive.press(FORGE .. "/root/forge_btn")
  drive.wait(1)
  if picture then steps.picture(picture .. "_works") end
  drive.wait(3.7)
  if picture then steps.picture(picture) end
  drive.await(function() return not ZQ_GunForgePanel.GetInstance().forging end)
  drive.wait(0.2)
  if ledger().gun_bet > before then steps.dismissAlert "锻造成功" end
  agree("forging to " .. ledger().gun_bet, true)
end

server.seed(1) -- a Wednesday, since the weekend has a sale
steps.register(WHO, PASSWORD)
server.grant(WHO, -1, 200000)
server.set_gun_bet(WHO, 1000)
server.set_gold(WHO, 5000000)
server.grant(WHO, LIGHTNING, 3)
server.grant(WHO, STORM, 30)
server.grant(WHO, HEART, 9999)
server.grant(WHO, FRAGMENT, 32)
server.grant(WHO, 2, 3000000)
steps.backToLogin()
steps.login(WHO, PASSWORD)

-- A room that asks for more sends the player to the forge.
require "entrances.14"()
steps.awaitAlert()
steps.picture "locked_room"
drive.press "ZQ_AlertPanel/alert_confirm_btn"
drive.await(function() return drive.shows(FORGE) end)
drive.wait(0.6)
assert(drive.text "next_level_lab" == "1500", drive.text "next_level_lab")
steps.picture "forge_for_room"
close()
require "choosers".close()

-- The collection.
drive.press "forge_btn"
drive.wait(2)
steps.picture "guns"
choose(LIGHTNING)
drive.press "labGunSkillTitle_2"
drive.wait(0.2)
steps.picture "gun_skill"
drive.press "btnGunEquip"
drive.await(function() return ledger().gun == LIGHTNING end)
drive.wait(0.2)
assert(collection().nowEquipedGun:GetItemID() == LIGHTNING and not drive.shows "btnGunEquip")

local expiry, gold = ledger().weapons[LIGHTNING], ledger().gold
drive.press "btnGunRenew"
drive.await(function() return drive.shows "money_btn" end)
drive.wait(0.6)
drive.press "money_btn"
steps.dismissAlert "续费成功"
drive.wait(1)
assert(ledger().weapons[LIGHTNING] == expiry + 30 * 86400 and ledger().gold == gold - 200000)
assert(drive.text "gunLeftDay" == "33天", drive.text "gunLeftDay")

choose(WAR_GOD)
assert(drive.text "btnGunRenewLab" == "购买")
drive.press "btnGunRenew"
drive.await(function() return drive.shows "confirm_button" end)
drive.press "confirm_button"
steps.dismissAlert "不朽战神"
drive.await(function() return drive.shows "ZQ_VipPanel" end) -- the purchase raises the VIP level
drive.wait(6)
drive.press "ZQ_VipPanel/root/dialog/close_btn"
drive.wait(1)
assert(ledger().weapons[WAR_GOD] == 0 and drive.text "gunLeftDay" == "永久")
drive.press "otherGunState"
drive.wait(0.5)
assert(not GDUtil.LobbyPlayerNode():GetEquipmentByGunId(WAR_GOD) or GDUtil.LobbyPlayerNode():IsCloseGunFunc(WAR_GOD))
drive.press "otherGunState"
drive.wait(0.5)

choose(HEART)
steps.picture "gun_stars"
drive.press "btnUpgrade"
drive.wait(1.5)
steps.picture "gun_new_star"
drive.wait(2)
assert(ledger().props[FRAGMENT] == 22 and drive.shows "level_spr_1" and drive.text "upgrade_prop_now_lab" == "22")

openTab "btnWings"
choose(STORM)
drive.press "btnWingEquip"
drive.await(function() return ledger().wings == STORM end)
drive.wait(0.2)
assert(drive.shows "btnWingUnEquip" and collection().nowEquipedWing:GetItemID() == STORM)
choose(SUNSET)
drive.wait(1.5)
steps.picture "wings"
choose(STORM)
drive.press "btnWingUnEquip"
drive.await(function() return (ledger().wings or 0) == 0 end)
drive.wait(0.2)
drive.press "btnWingEquip"
drive.await(function() return ledger().wings == STORM end)
agree "the collection"

-- Without crystals nothing can be forged.
openTab "btnGunForging"
drive.press(FORGE .. "/root/forge_btn")
steps.dismissAlert "锻造材料不足"
close()

-- They are caught in a room that plays for 1,000, and forged there.
steps.enter_room(5)
drive.wait(2)
GDUtil.GamePlayerNode():ChangeBetReq(1000)
drive.await(function() return GDUtil.GamePlayerNode().m_iCurBetValue == 1000 end)
local function owned(id) return ledger().props[id] or 0 end
for place, need in ipairs { 6, 6, 4, 2 } do
  while owned(CRYSTALS[place]) < need do
    server.force("crystals", 1, place - 1)
    room.catch(AWARD_FISH)
  end
end
server.force_always("crystals", 0)
drive.await(function() return GDUtil.myPlay():GetPropNum(CRYSTALS[1]) == owned(CRYSTALS[1]) end)
agree "the catch"

pressOwnGun()
assert(not drive.shows "btnRobesForging/unselected/Label")
for _, gun in ipairs { LIGHTNING, WAR_GOD } do -- the latter has been worn since it was bought
  choose(gun)
  drive.press "btnGunEquip"
  drive.await(function() return ledger().gun == gun end)
  drive.wait(0.3)
end
steps.picture "guns_in_room"
assert(collection().nowEquipedGun:GetItemID() == WAR_GOD)
for _, isOff in ipairs { true, false } do
  drive.press "otherGunState"
  drive.wait(0.5)
  assert(GDUtil.myPlay():IsCloseGunFunc(WAR_GOD) == isOff)
end
choose(HEART)
drive.press "btnUpgrade"
drive.wait(3.5)
assert(ledger().props[FRAGMENT] == 2 and drive.shows "level_spr_2" and GDUtil.myPlay():GetEquipmentLevel(HEART) == 2)
openTab "btnWings"
choose(STORM)
drive.press "btnWingUnEquip"
drive.await(function() return (ledger().wings or 0) == 0 end)
drive.press "btnWingEquip"
drive.await(function() return ledger().wings == STORM end)
openTab "btnGunForging"
drive.wait(0.5)
forgeGun(0, "forge_failed")
forgeGun(1, "forge_succeeded")
assert(ledger().gun_bet == 1500 and GDUtil.GamePlayerNode().m_iCurMaxBetValue_Sever == 1500)
assert(GDUtil.GamePlayerNode():m_iCurMaxBetValue() == 3000, "the gun doubles no bet")
close()
assert(ZQ_GameContain.Instance():GetMainGun(GDUtil.myPlay().m_iTableNumExtra).m_iLastGunType == WAR_GOD, "another gun fires")
steps.picture "war_god_in_room"
steps.leave_room()
agree "the return"

-- In the lobby essence makes it certain, and the next room opens.
for _, id in ipairs(CRYSTALS) do server.grant(WHO, id, 12) end
server.grant(WHO, ESSENCE, 10)
server.grant(WHO, BALLS, 3)
server.grant(WHO, 1, 100)
steps.backToLogin()
steps.login(WHO, PASSWORD)
drive.press "forge_btn"
drive.wait(0.3)
openTab "btnGunForging"
drive.press "tick_btn"
forgeGun(0)
assert(ledger().gun_bet == 2000 and drive.text "next_level_lab" == "2500")

openTab "btnRobesForging"
drive.wait(0.6)
steps.picture "cloak"
for outcome, seconds in pairs { [0] = 5, [1] = 4 } do
  server.force("forge", outcome)
  drive.press "Petforge_btn"
  drive.wait(2.9)
  steps.picture("cloak_" .. outcome)
  drive.wait(seconds - 2.9)
end
assert(ledger().cloak_bet == 2500 and steps.number "gem_num_lab" == ledger().gems, "the cloak or the gems")
drive.press "extend_btn"
drive.wait(0.2)
steps.picture "cloak_choices"
drive.press "xiala1_lab"
local potions, energy = owned(602), ledger().energy
drive.press "exchange_btn"
drive.wait(0.5)
assert(owned(602) == potions + 1 and ledger().energy == energy - 1000000 and steps.number "prop_lab" == potions + 1)
agree "the cloak's forge"
close()

steps.backToLogin()
server.stop()
server.start()
steps.login(WHO, PASSWORD)
agree "the server's restart"
local player = GDUtil.LobbyPlayerNode()
assert(player.m_iGunBetValue == 2000 and player.m_iCloakBetValue == 2500 and player:GetEquipmentLevel(HEART) == 2)
assert(player:GetEquipmentByGunId(WAR_GOD).iIsEquiped == 1 and player.m_iEquipGunSeatPropId == STORM)
steps.enter_room(14) -- asks for 2,000, and no room for more
drive.wait(2)
steps.picture "new_room"
steps.leave_room()

-- The cloak raises the bet of the power rooms, where it is forged too.
steps.enter_room(15)
drive.wait(1)
pressOwnGun()
steps.picture "exchange_in_room"
drive.press "cloak_forge_btn"
drive.wait(1)
energy = ledger().energy
drive.press "exchange_btn"
drive.wait(0.6)
steps.picture "cloak_in_room"
assert(owned(ROCKET) == 1 and steps.number "prop_lab" == 1 and ledger().energy == energy - 1000000)
close()
steps.leave_room()
agree "the power room"
assert(GDUtil.LobbyPlayerNode():GetEquipmentByGunId(WAR_GOD).iIsEquiped == 1, "the gun is forgotten")

-- What is taken off in the free match, which has a bet of its own, is off in the lobby, too.
steps.enter_room(8)
drive.wait(1)
drive.press "ZQ_FreeMatchPanel/dialog/close_btn"
GDUtil.GamePlayerNode():ChangeGunSeatReq(0)
drive.await(function() return (ledger().wings or 0) == 0 end)
drive.wait(0.5)
steps.leave_room()
agree "the free match"
