-- Rewards fly from the middle of the lobby to their counters and buttons.

local steps = require "steps"

server.seed(3)
steps.guest()
local player, layer = GDUtil.LobbyPlayerNode(), ZQ_LbDropPanel.Instance()
local gold, gems = steps.number "money_num_lab", steps.number "gem_num_lab"
local who = ZQ_GlobalData.m_iUserId
for id, count in pairs { [0] = 5000, [1] = 25 } do
  server.grant(who, id, count)
  player:Grant(id, count)
end
layer:AddProp({ 0, 0, 0 }, 0, 5000)
layer:AddProp({ 200, 60, 0 }, 1, 25)
layer:AddProp({ -220, 0, 0 }, 606, 1)
layer:AddProp({ 60, -150, 0 }, 310, 4)
layer:AddProp({ -120, 150, 0 }, 1301, 7)
layer:AddProp({ 300, -100, 0 }, 49999, 10, { -300, 200, 0 })
for i = 1, 9 do
  drive.wait(0.3)
  steps.picture("drops_" .. i)
end
drive.await(function() return steps.number "money_num_lab" == gold + 5000 * ZQ_GlobalData.CLIENT_BET end)
assert(steps.number "gem_num_lab" == gems + 25)
drive.await(function() return #layer.m_lisPropBases == 0 end)
