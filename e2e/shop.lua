-- Buys each kind of goods in the lobby and in a room, and finds model, screen and ledger agreeing after each.

local pay = require "pay"
local room = require "room"
local steps = require "steps"

local WHO, PASSWORD = "shopper1", "secret1"
local POINTS, LOCK_CARD, DISCOUNT_CARD = -1, 310, 726

local function ledger() return server.ledger(WHO) end

local function await(name, picture)
  drive.await(function() return drive.shows(name) end)
  drive.wait(0.7)
  if picture then steps.picture(picture) end
end

local function confirmPurchase()
  await "confirm_button"
  drive.press("confirm_button")
end

local function watchVipRise(level)
  await "ZQ_VipPanel"
  drive.await(function() return ZQ_VipPanel.GetInstance().nowVipInfo.already_receive_eff:ActiveSelf() end, 15)
  steps.picture("vip_rise")
  drive.wait(5)
  assert(ZQ_VipPanel.GetInstance().iVipLevel == level and ledger().vip == level, "the level isn't " .. level)
end

local function chooseCard(tab, place, button)
  await "ZQ_ShopPanel"
  pay.chooseCard(tab, place, button)
end

local function buyInLobby(tab, place, button)
  drive.press("shop_btn")
  chooseCard(tab, place, button)
end

local function agree(what)
  drive.wait(1.5)
  local account, player = ledger(), GDUtil.myPlay()
  local function same(kind, modelled, owned) assert(modelled == owned, ("after %s, %s: %s in the model, %s in the ledger"):format(what, kind, modelled, owned)) end
  if drive.scene() == "ZQ_Lobby" then
    same("gold", player:getMoney(), account.gold)
    same("shown gold", steps.number "money_num_lab", account.gold)
    same("gems", player:m_iIntegral(), account.gems)
    same("shown gems", steps.number "gem_num_lab", account.gems)
    same("month card", player.m_iMonthCardRemainDays, account.month_card_days)
    same("VIP", player:getVipLevel(), account.vip)
    for id in pairs(account.weapons) do assert(player:HaveEquipment(id), ("after %s, weapon %d is missing"):format(what, id)) end
  else
    drive.wait(8)
    assert(not room.differenceFromLedger(WHO), room.differenceFromLedger(WHO))
  end
  same("points", player:m_iQuibPoint(), account.points)
  same("lock cards", player:GetPropNum(LOCK_CARD), account.props[LOCK_CARD] or 0)
end

local function logInAgain()
  steps.backToLogin()
  steps.login(WHO, PASSWORD)
end

steps.register(WHO, PASSWORD)
server.grant(WHO, POINTS, 60000)
logInAgain()
buyInLobby("points", 2)
pay.code()
drive.await(function() return GDUtil.myPlay():m_iQuibPoint() == 63000 end, 30)
steps.dismissAlert "点券"

-- The first-charge pack stands before the shop, once. Its second gift holds the discount card.
drive.press("bp_add_btn")
await("ZQ_LuaFirstChargePanel", "first_charge")
drive.press("buy_2")
confirmPurchase()
steps.takeAward()
watchVipRise(1)
steps.picture("vip")
pay.press(ZQ_VipPanel.GetInstance().nowVipInfo.vipInfo_box_btn.gameObject)
await "btn_skip"
drive.press("btn_skip")
steps.takeAward()
drive.press("vip_box_btn")
await("VipBoxAwardPanel", "vip_box")
drive.press("vip_box_close_btn")
pay.press(ZQ_VipPanel.GetInstance().nowVipInfo.buy_btn.gameObject)
confirmPurchase()
steps.takeAward()
agree "the pack, the box and the gift"

buyInLobby("gold", 1, "GetButton")
steps.takeAward()
chooseCard("gold", 1, "GetButton")
steps.dismissAlert "今日已领取"
local goldBefore = ledger().gold
chooseCard("gold", 3)
confirmPurchase()
steps.takeAward()
assert(ledger().gold == goldBefore + 60000, "the first purchase pays twice")
buyInLobby("gems", 3)
confirmPurchase()
steps.takeAward()
agree "gold and gems"

for _, tab in ipairs { "guns", "wings" } do
  buyInLobby(tab, 2)
  confirmPurchase()
  steps.dismissAlert "充值成功"
  agree(tab)
end
local expiry = ledger().weapons[617]
buyInLobby("wings", 2)
steps.dismissAlert "是否要续费翅膀"
confirmPurchase()
steps.dismissAlert "有效期增加30天"
assert(ledger().weapons[617] == expiry + 30 * 86400, "the wings weren't renewed")

drive.press("month_card_btn")
await("ZQ_AristocraticGiftPanel", "noble_silver")
drive.press("silver_newer/btn_crg")
confirmPurchase()
steps.takeAward()
drive.press("month_card_btn")
await "ZQ_AristocraticGiftPanel"
drive.press("btn_select_gold")
steps.picture("noble_gold")
local pointsBefore = ledger().points
drive.press("gold/btn_crg")
confirmPurchase()
steps.takeAward()
assert(ledger().points == pointsBefore - 600 and (ledger().props[DISCOUNT_CARD] or 0) == 0, "the discount card wasn't used")
agree "the noble gifts"

-- The cards pay at the next day's first login, and not at its second.
goldBefore = ledger().gold
server.next_day()
logInAgain()
await("get_award_btn", "noble_daily")
drive.press("get_award_btn")
steps.takeAward()
agree "the next day"
logInAgain()
assert(not drive.shows("get_award_btn") and ledger().gold == goldBefore + 20000 and ledger().month_card_days == 29)
assert(ZQ_GlobalData.listVipGiftGet[1] and ZQ_GlobalData.listPrivilegeGiftGet[1] and not ZQ_GlobalData.ShowFirstCrgePack())

steps.enter_room(5)
drive.wait(2)
local function openShopInRoom() ZQ_UIMediator.Instance():InfullPanel():ShowMoneyCrgeNew(0, function() end) end
local function buyInRoom(tab, place, button)
  openShopInRoom()
  chooseCard(tab, place, button)
end

buyInRoom("guns", 1)
steps.dismissAlert "请返回大厅购买哦"
chooseCard("gold", 1, "GetButton")
steps.takeAward()
chooseCard("gold", 4)
confirmPurchase()
steps.takeAward "award_in_room"
agree "gold in a room"
buyInRoom("gems", 2)
confirmPurchase()
steps.takeAward()
agree "gems in a room"

buyInRoom("gold", 2)
await "ZQ_AristocraticGiftPanel"
drive.press("btn_select_gold")
drive.press("gold/btn_crg")
confirmPurchase()
steps.takeAward()
watchVipRise(2)
pay.press(ZQ_VipPanel.GetInstance().nowVipInfo.buy_btn.gameObject)
confirmPurchase()
steps.takeAward()
agree "the month card and a VIP gift in a room"

steps.leave_room()
agree "the return"
assert(ledger().month_card_days == 59 and ledger().weapons[1102] == 0)

-- A room offers the first-charge pack too.
WHO = "shopper2"
steps.backToLogin()
steps.register(WHO, PASSWORD)
server.grant(WHO, POINTS, 3000)
logInAgain()
steps.enter_room(5)
drive.wait(2)
openShopInRoom()
await "ZQ_LuaFirstChargePanel"
drive.press("buy_3")
confirmPurchase()
steps.takeAward()
watchVipRise(1)
agree "the first-charge pack in a room"
