-- The kill of the star golem, for whoever has won it. The others see a marker until they are told of its end.
local KillShow = require "KillShow"
local StarGolemPanel = class("ZQ_StarGolemPanel", LuaPanel)

local GOLEM = 1579

function StarGolemPanel:SetBaseInfo(total, bet, _, seat, mainId)
  KillShow.Play(GOLEM, mainId, { cPos = seat, iTotalBet = total, iShotBet = bet }, function()
    ZQ_UIMediator.Instance():SendKillSpecialFishResultBroadcast(total, bet, GOLEM, mainId)
  end)
end

return StarGolemPanel
