-- Does the first tasks of a newcomer, claims their awards by hand and lets one be claimed by itself.
local steps = require "steps"
local room = require "room"

Settings.Set("start_level", "1")
Settings.Set("start_gun_bet", "3") -- not the one at which the tutorial begins
Settings.Set("start_gold", "2000")
steps.guest()
local me = ZQ_GlobalData.m_iUserId
local function task() return server.ledger(me).newcomer_task end

steps.enter_room(4)
assert(server.ledger(me).props[310] == 10 and server.ledger(me).props[309] == 10, "the tutorial's award is missing")
drive.await(function() return drive.shows "tip_lab_4" end)
drive.wait(0.6)
steps.picture "newcomer_welcome"
drive.await(function() return drive.shows "taskNumLab" end)
drive.wait(0.6)
steps.picture "newcomer_task"
assert(drive.text "taskNumLab" == "捕获任意鱼" and drive.text "needNum_lab" == "5")

-- Fires at what swims until the present task is done.
local function doTask(number)
  local done = task().done
  drive.pointer(640, 300, true)
  drive.await(function() return task().progress == task().needed end, 60)
  drive.pointer(640, 300, false)
  drive.await(function() return drive.shows "compelete_spr" end)
  drive.wait(0.5)
  steps.picture("newcomer_task_done_" .. number)
  return done
end

doTask(1)
drive.press "click_getAward_btn"
drive.await(function() return task().done == 1 end)
room.settle(me)
drive.await(function() return drive.shows "taskNumLab" and drive.text "taskNumLab" == "炮台发射" end, 10)
doTask(2)
drive.await(function() return task().done == 2 end, 10) -- by itself
room.settle(me)
drive.await(function() return drive.shows "taskNumLab" and drive.text "taskNumLab" == "使用锁定" end, 10)
drive.wait(0.6)
steps.picture "newcomer_task_skill"
room.useCard(room.LOCK)
drive.await(function() return drive.shows "compelete_spr" end)
drive.press "click_getAward_btn"
drive.await(function() return task().done == 3 end)
room.settle(me)
