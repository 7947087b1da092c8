-- Does everything once that the smelter offers, and finds panel, model and ledger agreeing after each, after a new login
-- and on the next day.

local steps = require "steps"

local WHO, PASSWORD = "smelter1", "secret1"
local LOCK_CARD, COIN, CORE, FRAGMENT = 310, 486, 487, 11301
local GUN, WINGS = 1301, 616
local WINGS_FOR_GOOD, PRICE_FOR_GOOD = 617, 600
-- Places in the server's list of treasures.
local TEN_CORES, FIVE_FRAGMENTS, FIVE_OF_WINGS, SIXTY_GEMS, MUCH_GOLD = 0, 2, 7, 10, 12

local function smelter() return ZQ_RongZhuPanel.GetInstance() end

local function open()
  drive.press "forge_btn"
  drive.wait(0.5)
  drive.press "btnRongZhu/unselected/Label"
  drive.wait(0.5)
end

local function confirm(picture)
  drive.wait(0.2)
  steps.picture(picture)
  drive.press "ZQ_RongZhu_AlertPanel/btn_confirm"
end

local function agree(what)
  local account, player = server.ledger(WHO), GDUtil.LobbyPlayerNode()
  local function same(kind, shown, owned) assert(shown == (owned or 0), ("after %s, %s: %s here, %s in the ledger"):format(what, kind, shown, owned)) end
  same("gold", player:getMoney(), account.gold)
  same("gems", player:m_iIntegral(), account.gems)
  same("shown gems", steps.number "gem_num_lab", account.gems)
  for _, id in ipairs { LOCK_CARD, COIN, CORE, FRAGMENT } do same("prop " .. id, player:GetPropNum(id), account.props[id]) end
  same("shown coins", steps.number "lab_ZhuBi_Num", account.props[COIN])
  same("shown cores", steps.number "lab_JinHe_Num", account.props[CORE])
  same("luck", steps.number "lab_XyzNum", account.smelting.luck)
  same("free draws", smelter().m_baseInfo.Free, account.smelting.free)
  same("coins of today", smelter().m_baseInfo.TodayBadges, account.smelting.melted)
  for id in pairs(account.weapons) do assert(player:HaveEquipment(id), ("after %s, weapon %d is missing"):format(what, id)) end
end

local function logInAgain()
  steps.backToLogin()
  steps.login(WHO, PASSWORD)
  open()
end

local function closeWith(panel) drive.press(panel .. "/dialog/btn_Close") end

steps.register(WHO, PASSWORD)
server.grant(WHO, COIN, 150)
server.grant(WHO, LOCK_CARD, 40)
server.grant(WHO, CORE, 15)
server.grant(WHO, FRAGMENT, 26)
logInAgain()
steps.picture "smelter"
agree "the login"

server.force("smelting", TEN_CORES)
drive.press "btn_Buy_0"
drive.wait(2.4)
steps.picture "smelter_suspense"
drive.wait(0.9)
steps.picture "smelter_burst"
steps.takeAward()
agree "the free draw"

drive.press "btn_Buy_0"
server.force("smelting", FIVE_FRAGMENTS)
confirm "smelter_question"
steps.takeAward()
agree "a paid draw"

drive.press "toggle_SkipAnim"
drive.press "btn_Buy_1"
server.force("smelting", MUCH_GOLD, FIVE_OF_WINGS, SIXTY_GEMS, TEN_CORES, FIVE_OF_WINGS)
confirm()
steps.takeAward "smelter_five"
agree "five draws"

drive.press "spr_Jia"
local melting = ZQ_RongZhu_RongLianPanel.GetInstance()
drive.press "btn_Add"
drive.press "btn_RongLian"
steps.takeAward()
agree "melting a gem"
melting:OnClick(melting.m_propItems[3]:GetSprObj())
for _ = 1, 3 do drive.press "btn_Add" end
steps.picture "smelter_melting"
drive.press "btn_RongLian"
steps.takeAward()
closeWith "ZQ_RongZhu_RongLianPanel"
agree "melting lock cards"

drive.press "btn_YuLan"
drive.wait(0.3)
steps.picture "smelter_prizes"
drive.press "ZQ_RongZhu_JiangChiPanel/btn_NextPage"
drive.wait(1)
local pool = ZQ_RongZhu_JiangChiPanel.GetInstance()
for _, prize in ipairs(pool.m_propItems) do pool:OnClick(prize:GetSprObj()) end
steps.picture "smelter_more_prizes"
closeWith "ZQ_RongZhu_JiangChiPanel"

drive.press "btn_JinHeShop"
drive.wait(0.3)
steps.picture "smelter_wings"
drive.press "btn_BuyItem"
confirm "smelter_price"
steps.takeAward()
closeWith "ZQ_RongZhu_ShopPanel"
agree "buying wings"
assert(server.ledger(WHO).weapons[WINGS], "the wings weren't bought")

drive.press "btn_DuiHuan"
drive.wait(0.3)
steps.picture "smelter_guns"
drive.press "btn_ButyItem"
confirm()
steps.takeAward()
closeWith "ZQ_RongZhu_SuiPianPanel"
agree "exchanging fragments"
assert(server.ledger(WHO).weapons[GUN], "the gun wasn't exchanged")

server.grant(WHO, CORE, PRICE_FOR_GOOD)
logInAgain()
agree "a new login"

-- The dearest wings are for good, and their fragments light a star.
drive.press "btn_JinHeShop"
drive.wait(0.3)
drive.press "ZQ_RongZhu_ShopPanel/btn_NextPage"
drive.wait(1)
drive.press "ZQ_RongZhu_ShopPanel/btn_NextPage"
drive.wait(1)
local shop = ZQ_RongZhu_ShopPanel.GetInstance()
shop:OnClick(shop.m_propItems[#shop.m_propItems]:GetSprObj())
drive.wait(0.3)
steps.picture "smelter_wings_for_good"
drive.press "btn_BuyItem"
confirm()
steps.takeAward "smelter_own_wings"
closeWith "ZQ_RongZhu_ShopPanel"
agree "buying wings for good"
drive.press "btnWings/unselected/Label"
drive.wait(0.5)
for _, item in ipairs(ZQ_GunSystemPanel.GetInstance().m_listWingItems) do
  if item:GetItemID() == WINGS_FOR_GOOD then drive.press(item.mObj.name) end
end
drive.wait(2)
steps.picture "wings_for_good"
assert(drive.text "wingLeftDay" == "永久", drive.text "wingLeftDay")
drive.press "btnUpgrade"
drive.wait(3.5)
steps.picture "wings_with_a_star"
assert(drive.shows "level_spr_1" and not server.ledger(WHO).props[WINGS_FOR_GOOD + 10000], "no star was lit")
drive.press "btnRongZhu/unselected/Label"
drive.wait(0.5)
assert(server.ledger(WHO).smelting.free == 0)
server.next_day()
drive.wait(1)
agree "midnight"
assert(server.ledger(WHO).smelting.free == 1)
logInAgain()
agree "the next day's login"
