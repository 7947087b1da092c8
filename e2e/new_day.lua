-- A new day begins while one plays: what counts by the day can be used again, and the day's gifts come, without another
-- login. In the lobby that waits until nothing is open.
local centre = require "centre"
local steps = require "steps"

local WHO, PASSWORD = "midnight1", "secret1"
local POINTS, MONTH_CARD = -1, 10
local RELIEFS = 5 -- a day

local function lobby() return ZQ_LbMainMediator.Instance() end

local function press(name, seconds)
  drive.press(name)
  drive.wait(seconds or 0.7)
end

local function setClockBeforeMidnight(seconds)
  local today = os.date("*t", Clock.WallMs() // 1000)
  local midnight = os.time { year = today.year, month = today.month, day = today.day + 1, hour = 0 }
  Clock.SetWallMs((midnight - seconds) * 1000)
end

local function takeReliefs()
  for _ = 1, RELIEFS do
    server.set_gold(WHO, 0)
    ZQ_LbHttpMsgReq.SendDailyGetReq()
    steps.awaitAlert "恭喜领取"
    press "alert_cance_top_btn" -- its other button leads into a room
  end
  assert(GDUtil.LobbyPlayerNode().m_iRemainReceiveTimes == 0)
end

local function takeShopGift()
  assert(ZQ_GlobalData.ifGetNuanXinBag)
  ZQ_LbHttpMsgReq.GetAwardFuLiCenterReq(1)
  steps.takeAward()
end

local function drawOnWheels()
  press "vip_lott_btn"
  drive.await(function() return drive.shows "ZQ_LbVipLottPanel" end)
  assert(drive.text "remain_times_lab" == "3")
  press("lott_btn", 0.5)
  press "skip_btn"
  steps.takeAward()
  drive.wait(4)
  press("ZQ_LbVipLottPanel/close_btn", 1.2)

  assert(ZQ_GlobalData.g_lumioLott == 0)
  ZQ_LbHttpMsgReq.SendLumioShareReq(1)
  drive.await(function() return drive.shows "ZQ_LbShareLottPanel" end)
  press("lott_btn", 10)
  steps.takeAward()
  drive.wait(1)
end

local function spendTheDay()
  takeShopGift()
  centre.signIn()
  centre.close()
  drawOnWheels()
  takeReliefs()
end

-- Of the noble card, and of the VIP level.
local function awaitGifts()
  drive.await(function() return drive.shows "get_award_btn" end, 20)
  press "get_award_btn"
  steps.takeAward()
  drive.await(function() return drive.shows "ZQ_LbVIPAwardPanel" end, 20)
  press("ZQ_LbVIPAwardPanel/confirm_btn", 3) -- until its gifts have landed
  if drive.shows "btn_skip" then
    press "btn_skip"
    steps.takeAward()
  end
end

steps.register(WHO, PASSWORD)
server.recharge(WHO, 250)
server.grant(WHO, POINTS, 60000)
steps.backToLogin()
steps.login(WHO, PASSWORD)
ZQ_QuibPointManager.GetInstance():BuyItemWithQuibPoint(MONTH_CARD, function() end)
drive.wait(3)
spendTheDay()

server.set_gold(WHO, 100000)
press "pack_btn"
local yesterdays = lobby():PlayMainPanel()
setClockBeforeMidnight(5)
drive.wait(15)
assert(IsAlive(yesterdays), "the new day has closed a dialog")
press "ZQ_LbBackPackPanel/dialog/close_btn"
drive.await(function() return not IsAlive(yesterdays) end)
steps.awaitLobby()
steps.picture "new_day"
awaitGifts()
spendTheDay()

-- In a room, broke, and without a relief left.
local GIFT_IS_DUE, NO_GIFT_NEAR = 2, 0
setClockBeforeMidnight(60)
server.set_play_seconds(WHO, 1000)
server.set_gold(WHO, 0)
steps.enter_room(5)
local me = GDUtil.GamePlayerNode()
drive.pointer(640, 360, true)
drive.wait(0.3)
drive.pointer(640, 360, false)
steps.decline_offers()
assert(drive.text "jiuJiLab":find "请明日再来" and me.m_iOnlineGiftState == GIFT_IS_DUE)
drive.await(function() return me.m_iCanReliefCount == RELIEFS end, 60)
drive.wait(0.5)
assert(me.m_iOnlineGiftState == NO_GIFT_NEAR)
steps.picture "new_day_broke"
drive.await(function() return drive.text "jiuJiLab":find "点我即可领取" end, 20)
press "jiuJiBtn"
drive.await(function() return server.ledger(WHO).gold == 5000 end)
RELIEFS = RELIEFS - 1
server.set_gold(WHO, 100000)
drive.wait(2)
press "ZQ_GameGetAwardPanel/confirm_btn"
steps.leave_room()
awaitGifts()
spendTheDay()

-- What lies open at midnight shows the new day, also in a lobby that came up after another, and on the second night.
press "vip_lott_btn"
drive.await(function() return drive.text "remain_times_lab" == "2" end)
RELIEFS = 5
for _ = 1, 2 do
  setClockBeforeMidnight(2)
  drive.await(function() return GDUtil.LobbyPlayerNode().m_iRemainReceiveTimes == RELIEFS end)
  assert(ZQ_GlobalData.g_lumioLott == 0)
  takeReliefs()
end
assert(drive.text "remain_times_lab" == "3")
