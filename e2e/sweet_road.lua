-- The road of sweets opens to whoever has done all tasks of a newcomer, and goes on after a change of rooms.
local steps = require "steps"
local room = require "room"

Settings.Set("start_gun_bet", "20")
Settings.Set("start_gold", "20000")
steps.guest()
local me = ZQ_GlobalData.m_iUserId
server.set_newcomer_tasks(me, 10)
local function road() return server.ledger(me).sweet_road end
local function strip() return ZQ_UIMediator.Instance():NewGuideTaskPanel() end

-- Fires at what swims until so many tasks are done.
local function fishUntil(tasks)
  drive.pointer(640, 300, true)
  drive.await(function() return road().done == tasks end, 200)
  drive.pointer(640, 300, false)
end

steps.enter_room(4)
drive.await(function() return drive.shows "GuideTask" end)
drive.wait(2.5)
steps.picture "road_open"
drive.pointer(596, 41, true) -- on the first award
drive.wait(0.3)
steps.picture "road_tip"
assert(drive.shows "tips" and drive.text "taskinfolab" == "击杀30条鱼,奖励金币")
drive.pointer(596, 41, false)
drive.wait(0.3)
assert(not drive.shows "tips", "the tip stays")
drive.pointer(640, 300, true)
drive.await(function() return road().kills >= 15 end, 100)
steps.picture "road_swims"
fishUntil(1)
drive.await(function() return strip().m_iCurTaskIndex == 1 end, 60)
steps.picture "road_award"
room.settle(me)

steps.switch_room(5)
drive.await(function() return drive.shows "GuideTask" end)
assert(strip().m_iCurTaskIndex == 1, "the road begins anew")
drive.wait(2.5)
steps.picture "road_goes_on"
room.settle(me)

-- The jackpot's bar wants the same place, so one of them is folded.
local top = ZQ_UIMediator.Instance():TopControlPanel()
for _, shown in ipairs { "jackpot", "road" } do
  local before = top.showIndex
  drive.press "changeBtn"
  drive.wait(1.5)
  steps.picture("top_" .. shown)
  assert(top.showIndex ~= before, "the button changes nothing")
end
