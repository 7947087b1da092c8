-- The operator's offers: a button in the left column of the home screen, and the panel that it opens.
local Panel = class("LobbyOffersPanel", LuaPanel)
Panel.m_compsDes = "close_btn@UIButton, invest_btn@UIButton, share_btn@UIButton, complement_btn@UIButton"

local NOT_SHARED = 0
local SHARE = 1

local function lobby() return ZQ_LbMainMediator.Instance() end

function Panel:Init()
  self:OnClick("close_btn", self.Close)
  self:OnClick("invest_btn", function() self:Open(require("Investment").Open) end)
  self:OnClick("share_btn", function() self:Open(self.OpenShareWheel) end)
  self:OnClick("complement_btn", function() self:Open(self.OpenComplement) end)
end

function Panel:Open(offer)
  self:Hide()
  offer()
end

-- The reply about the sharing opens the wheel, unless it has been turned today.
function Panel.OpenShareWheel()
  if ZQ_GlobalData.g_lumioLott == NOT_SHARED then
    ZQ_LbHttpMsgReq.SendLumioShareReq(SHARE)
  else
    lobby():ShareLottPanel():ShowPanel()
  end
end

function Panel.OpenComplement() lobby():VipCompletedPanel():Display(function() end) end

LeftColumn.Add("offers", { button = "LobbyOffersButton_prefab", press = function() WidgetManager.GetPanel("LobbyOffersPanel"):Show() end })

return Panel
