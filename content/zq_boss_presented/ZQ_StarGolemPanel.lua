-- The kill of the star golem, for whoever has won it. The others see a marker until they are told of its end.
local KillShow = require "KillShow"
local StarGolemPanel = class("ZQ_StarGolemPanel", LuaPanel)

local GOLEM = 1579

function StarGolemPanel:SetBaseInfo(total, bet, _, seat, mainId) self.mainId, self.notice = mainId, { cPos = seat, iTotalBet = total, iShotBet = bet } end

function StarGolemPanel:Show()
  local notice, mainId = self.notice, self.mainId
  KillShow.Play(GOLEM, mainId, notice, function()
    ZQ_UIMediator.Instance():SendKillSpecialFishResultBroadcast(notice.iTotalBet, notice.iShotBet, GOLEM, mainId)
  end)
end

return StarGolemPanel
