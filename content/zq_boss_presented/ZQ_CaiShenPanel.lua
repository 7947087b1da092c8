-- The kill of the god of wealth who carries a score board.
local KillShow = require "KillShow"
local CaiShenPanel = class("ZQ_CaiShenPanel", LuaPanel)

function CaiShenPanel:SetBaseInfo(total, bet, _, seat, mainId) self.mainId, self.notice = mainId, { cPos = seat, iTotalBet = total, iShotBet = bet } end
function CaiShenPanel:Show() KillShow.Play(193, self.mainId, self.notice) end

return CaiShenPanel
