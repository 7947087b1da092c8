-- A guest sits down, sees fish come and a tollgate change, leaves, and does so again.
local steps = require "steps"

local function fishCount() return #ZQ_GameContain.Instance():GetFishs() end

steps.guest()
for visit = 1, 3 do
  steps.enter_room(5)
  drive.await(function() return fishCount() > 5 end, 30)
  steps.leave_room()
  assert(GDUtil.LobbyPlayerNode().m_bTaskTips == (visit == 1), "the tasks open at another return than the day's second")
end

steps.enter_room(5)
drive.await(function() return drive.shows("xiuyuqi(Clone)") end, 300)
drive.await(function() return not drive.shows("xiuyuqi(Clone)") end)
assert(drive.shows("bg_5_2(Clone)"), "the second tollgate lacks its background")
drive.await(function() return fishCount() > 5 end, 30)
steps.leave_room()
