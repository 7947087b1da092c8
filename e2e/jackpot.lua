-- The jackpot from the first shot's points to a won pool: bar, wheel, records and counters tell what the ledger has.
local steps = require "steps"
local room = require "room"

local PRIZE, GRAND = 0, 3 -- what a draw may give
local SHOTS = 2000 -- that make a draw, at the highest bet
local DEAREST = 5 -- of the six prizes

server.seed(5)
Settings.Set("start_gold", "1000000")
steps.guest()
local me = ZQ_GlobalData.m_iUserId

local function ledger() return server.ledger(me) end
local function bar() return ZQ_UIMediator.Instance():JackpotTopPanel() end

local function openWheel()
  drive.press "turntable_btn"
  drive.await(function() return drive.shows "btn_lott" end)
  drive.wait(0.6)
end

-- Draws, and returns the gain once the counter has it.
local function draw(picture, ...)
  local before = ledger().gold
  server.force("jackpot", ...)
  openWheel()
  drive.press "btn_lott"
  if (...) == GRAND then
    drive.await(function() return drive.shows "eff_cs" end, 20)
    drive.wait(4)
    steps.picture "jackpot_god"
  end
  steps.takeAward(nil, 0.8)
  steps.picture(picture)
  room.settle(me)
  return ledger().gold - before
end

steps.enter_room(5)
drive.wait(1)
drive.pointer(640, 360, true)
drive.wait(4)
drive.pointer(640, 360, false)
room.settle(me)
drive.wait(1)
assert(ledger().jackpot_points > 0 and bar().uiPlayerJackPotNum == ledger().jackpot_points, "the bar doesn't tell the shots' points")

openWheel()
steps.picture "jackpot_wheel"
assert(drive.text "lott_progress_lab" == "0%")
drive.press "btn_lott"
drive.wait(0.5)
drive.press "ZQ_AlertPanel/alert_confirm_btn" -- too early
drive.wait(0.5)
drive.press "ZQ_JackpotTurnTablePanel/content/btn_close"
drive.wait(1)

local bet = ledger().gun_bet
server.set_jackpot_points(me, 2 * SHOTS * bet)
drive.await(function() return bar():CanLottey() end)
assert(draw("jackpot_prize", PRIZE, DEAREST) == 80 * bet)
assert(ledger().jackpot_points == SHOTS * bet, "the draw has another price")

local pool = server.jackpot_pool(GRAND - 1)
assert(draw("jackpot_pool", GRAND) == pool and pool >= 1000000, "the pool has not been won whole")
assert(not bar():CanLottey() and ledger().jackpot_points == 0 and server.jackpot_pool(GRAND - 1) == 1000000)

openWheel()
drive.press "btn_ask"
drive.wait(0.5)
steps.picture "jackpot_rules"
drive.press "ZQ_JackpotRulePanel/dialog/btn_close"
drive.wait(0.5)
drive.press "btn_record"
drive.await(function() return drive.shows "ZQ_JackpotRecordPanel" end)
drive.wait(0.5)
steps.picture "jackpot_records"
local newest = ZQ_UIMediator.Instance():JackpotRecordPanel().recordList[1]
assert(tonumber((newest.awardNum:Text():gsub("%D", ""))) == pool, "the record differs from the win")
