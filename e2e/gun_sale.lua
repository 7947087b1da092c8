-- At the weekend the shop has a discount on a gun. Its marks lead there, its dialog renews for points and for gold, and a
-- room and Hold'em renew as cheaply. On Monday the gun costs as much as ever.

local pay = require "pay"
local room = require "room"
local steps = require "steps"

local WHO, PASSWORD = "bargain1", "secret1"
local LIGHTNING, POINTS, DAY = 1301, -1, 86400
local DIALOG = "ZQ_ShopDiscountConfirmPanel"

local SECOND_CARD = 2 -- where the shop of a card game has that gun

local function ledger() return server.ledger(WHO) end

local function logInOnNextDay(days)
  for _ = 1, days do server.next_day() end
  for _ = 1, 2 do -- the day's first login shows the VIP's gifts
    steps.backToLogin()
    steps.login(WHO, PASSWORD)
  end
end

local function renew()
  if not drive.shows "btnGunRenew" then
    drive.press "forge_btn"
    drive.wait(2)
  end
  drive.press "btnGunRenew"
  drive.wait(0.7)
end

local function payPoints()
  drive.await(function() return drive.shows "confirm_button" end)
  drive.press "confirm_button"
end

-- `price` is what the renewal takes of the account's field.
local function expectRenewal(before, field, price, confirmation)
  drive.await(function() return ledger().weapons[LIGHTNING] == before.weapons[LIGHTNING] + 30 * DAY end)
  assert(ledger()[field] == before[field] - price, ("the renewal took %d %s"):format(before[field] - ledger()[field], field))
  steps.dismissAlert(confirmation or "有效期增加30天")
  drive.wait(0.4)
  local me = GDUtil.GamePlayerNode() or GDUtil.myPlayAll().ZQ_Lobby -- a card game keeps its points in the latter
  assert(me:getMoney() == ledger().gold and me:m_iQuibPoint() == ledger().points)
end

server.seed(1) -- a Wednesday
steps.register(WHO, PASSWORD)
server.recharge(WHO, 1001) -- no VIP level is near, whose rise would cover the screen
server.grant(WHO, POINTS, 100000)
server.set_gold(WHO, 5000000)
room.arm(WHO, LIGHTNING)
logInOnNextDay(3)
steps.picture "sale_home"
drive.press "shop_btn"
drive.wait(1)
assert(drive.shows "Item_Artillery/red_point", "the shop doesn't mark its sale")
steps.picture "sale_shop"
drive.press "Item_Artillery"
drive.wait(0.5)
assert(not drive.shows "Item_Artillery/red_point")
drive.press "Close_Btn"
drive.wait(1)

local before = ledger()
renew()
steps.picture "sale_dialog"
drive.press(DIALOG .. "/confirm_btn_1")
payPoints()
expectRenewal(before, "points", 2000)

before = ledger()
renew()
drive.press(DIALOG .. "/confirm_btn_2")
expectRenewal(before, "gold", 160000)
drive.press "ZQ_GunSystemPanel/root/btnReturn"
drive.wait(0.5)

before = ledger()
steps.enter_room(5)
drive.wait(1)
drive.press "part_0/weizhi"
drive.wait(1)
drive.press "btnGunRenew"
steps.dismissAlert "续费炮台"
payPoints()
expectRenewal(before, "points", 2000, "有效期30天")
drive.press "ZQ_GunSystemPanel/root/btnReturn"
drive.wait(0.5)
steps.leave_room()

before = ledger()
steps.enter_game "DZPK"
DZPK_GameController.GetInstance():OnBtnBBBYMoney()
drive.wait(1)
pay.chooseCard("guns", SECOND_CARD)
steps.dismissAlert "续费炮台"
payPoints()
expectRenewal(before, "points", 2000, "购买成功")
steps.leave_game()

logInOnNextDay(2)
assert(ZQ_GlobalData.GetShopDiscountLeftTime() == "")
renew()
assert(not drive.shows(DIALOG) and drive.text("messageContent"):find("续费炮台", 1, true))
