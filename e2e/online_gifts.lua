-- Claims the day's gifts for the time spent in rooms, from the leave dialog and from the panel. Their gold grows with the
-- highest bet, even while one plays.
local steps = require "steps"
local room = require "room"

local SHORT_OF_FIRST, THIRD = 5 * 60 - 10, 20 * 60

local function question()
  drive.key "Back"
  drive.wait(0.5)
  return drive.text "ZQ_AlertPanel/messageContent"
end

local function openPanel()
  drive.press "union_btn"
  drive.wait(0.4)
  drive.press "gifts_btn"
end

local function goldOf(gift) return tonumber(drive.text(gift .. "/item/count"):match "%d+") end

local function claim(picture)
  drive.await(function() return drive.shows "ZQ_OnlineGiftPanel/dialog/claim_btn" end)
  for _ = 1, 2 do drive.press "ZQ_OnlineGiftPanel/dialog/claim_btn" end -- a double click
  drive.await(function() return drive.shows "ZQ_GameGetAwardPanel/confirm_btn" end)
  drive.wait(1)
  drive.press "ZQ_GameGetAwardPanel/confirm_btn"
  drive.wait(1)
  steps.picture(picture)
  drive.press "ZQ_OnlineGiftPanel/dialog/close_btn"
  room.settle(ZQ_GlobalData.m_iUserId)
end

Settings.Set("start_gun_bet", "100")
steps.guest()
local me = ZQ_GlobalData.m_iUserId

server.set_play_seconds(me, SHORT_OF_FIRST)
steps.enter_room(5)
drive.wait(1)
assert(question():find "继续游玩还可领取在线奖励", "leaving doesn't tell that a gift is near")
drive.press "ZQ_AlertPanel/alert_confirm_btn"
drive.await(function() return GDUtil.GamePlayerNode().m_iOnlineGiftState == 2 end, 15)
assert(question():find "您还有在线奖励未领取", "leaving doesn't tell that a gift waits")
local gold = server.ledger(me).gold
server.set_gun_bet(me, 10000)
drive.press "ZQ_AlertPanel/alert_confirm_btn"
drive.wait(1.5)
local promised = goldOf "gift_1"
assert(promised > 10000, "the gift hasn't grown with the bet")
claim "online_gift_gold"
assert(server.ledger(me).gold == gold + promised, "the first gift isn't what the panel has promised")
server.set_gun_bet(me, 20000)
drive.wait(1.5)
openPanel()
drive.wait(0.7)
steps.picture "online_gift_higher_bet"
assert(goldOf "gift_1" == promised and goldOf "gift_5" > promised, "a gift that is claimed grows on with the bet")
drive.press "ZQ_OnlineGiftPanel/dialog/close_btn"
drive.wait(0.7)
steps.leave_room()

-- Two wait, and a slow server gives one for each visit.
server.set_play_seconds(me, THIRD)
server.delay(0.3)
for visit = 2, 3 do
  steps.enter_room(5)
  drive.wait(1)
  openPanel()
  claim("online_gift_" .. visit)
  for id, count in pairs(server.ledger(me).props) do
    assert(GDUtil.GamePlayerNode():GetPropNum(id) == count, "the seat has another number of prop " .. id)
  end
  steps.leave_room()
end
