-- The clock on the wall is put forward and back, as after a sleep or by hand, while one plays: the sea keeps its pace, so that
-- shots meet the server's fish, and nothing waits for a time that has been before.
local room = require "room"
local steps = require "steps"

local MINUTE = 60000
local STEPS_A_SECOND = 20

local function putClock(minutes) Clock.SetWallMs(Clock.WallMs() + minutes * MINUTE) end

steps.guest()
steps.enter_room(5)

local schedule = ZQ_GameContain.Instance().m_fishTollGate
for _, minutes in ipairs { 10, -30 } do
  drive.wait(1)
  putClock(minutes)
  local step, shots = schedule:GetNowTollGateFrameIndex(), GDUtil.GamePlayerNode().iTotalShotNum
  room.fire(5)
  local passed = schedule:GetNowTollGateFrameIndex() - step
  assert(math.abs(passed - 5 * STEPS_A_SECOND) < STEPS_A_SECOND / 2, ("%d steps after %d minutes"):format(passed, minutes))
  assert(GDUtil.GamePlayerNode().iTotalShotNum - shots > 10, "the gun is silent")
end
steps.leave_room()

steps.enter_game "LHDB"
local miner = LHDB_GamePlayerNode.GetInstance()
for _ = 1, 2 do
  drive.press "btn_start"
  drive.await(function() return miner.m_bPlaying end)
  drive.await(function() return not miner.m_bPlaying end, 90)
  drive.wait(2)
  putClock(-30)
end
