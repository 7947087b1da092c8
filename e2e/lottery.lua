-- Award fish earn a first draw; then one of each level follows. Each prize reaches ledger, model and counter.
local lott = require "lott"
local room = require "room"
local steps = require "steps"

local WHITE_SHARK = 28 -- an award fish
local LEVELS = { 0, 10000, 20000, 50000, 100000, 200000 }
local MORE = 3000 -- than the best level takes

server.seed(7)
steps.guest()
local me = ZQ_GlobalData.m_iUserId
local function pool() return server.ledger(me).award_pool end

steps.enter_room(5)
lott.open()
steps.picture "lottery_empty"
assert(drive.text "confirmLottLev_lab" == "奖金鱼" and pool().needed == 3)
drive.press "ZQ_LottPanel/cancel_btn"
drive.wait(0.5)
for _ = 1, pool().needed do room.catch(WHITE_SHARK) end
assert(pool().caught == 3 and pool().gold == 3 * 6 * GDUtil.GamePlayerNode():GetCurBetValue(), "the tax isn't in the pool")
assert(drive.shows "union_btn/news", "no dot tells of the draw")
drive.press "union_btn"
drive.wait(0.3)
steps.picture "events"
drive.press "lottery_btn"
drive.wait(0.5)
drive.press "awardPropBg0"
drive.wait(0.1)
steps.picture "lottery_ready"
assert(drive.text "confirmLottLev_lab" == "青铜抽奖" and drive.shows "PropDesTip")
drive.press "LottSpr_4"
assert(drive.text "prop_num_lab_5" == "金币x42000")
drive.press "LottSpr_0"
drive.press "bottom/confirm_btn"
drive.wait(0.5)
drive.press "ZQ_AlertPanel/alert_confirm_btn" -- a little more would give better prizes
lott.pick(3, true)
room.settle(me)
assert(pool().caught == 0 and pool().gold == 0 and pool().needed == 10 and pool().draws == 1)
assert(not drive.shows "union_btn/news", "the dot outlasts the draw")

for level, gold in ipairs(LEVELS) do
  steps.leave_room()
  server.fill_award_pool(me, level == #LEVELS and gold + MORE or gold)
  steps.enter_room(5)
  drive.wait(1)
  lott.open()
  assert(ZQ_UIMediator.Instance():LottPanel().m_iShowLottLev == level - 1)
  if level == 3 then steps.picture "lottery_silver" end
  server.force("lottery", level - 1)
  drive.press "bottom/confirm_btn"
  drive.wait(0.5)
  if drive.shows "ZQ_AlertPanel" then drive.press "ZQ_AlertPanel/alert_confirm_btn" end
  lott.pick(level)
  room.settle(me)
end
assert(pool().draws == 7 and pool().gold == MORE and GDUtil.GamePlayerNode().m_iCurAwardPoolGoldNum == MORE)
server.set_newcomer_tasks(me, 8)
assert(server.ledger(me).newcomer_task.progress == 1, "the ninth task doesn't count an earlier draw")
