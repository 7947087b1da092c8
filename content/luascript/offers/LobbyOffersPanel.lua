-- The operator's offers: a button in the left column of the home screen, and the panel that it opens.
local Panel = class("LobbyOffersPanel", LuaPanel)
Panel.m_compsDes = "close_btn@UIButton, invest_btn@UIButton, share_btn@UIButton, complement_btn@UIButton"

local ACTIVITY = 16 -- among the buttons of the column
local NOT_SHARED = 0
local SHARE = 1

local function lobby() return ZQ_LbMainMediator.Instance() end

function Panel:Init()
  self:OnClick("close_btn", self.Hide)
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

function Panel.AddButton(column)
  local button = AssetsUtil.Instantiate("LobbyOffersButton_prefab", lobby():LeftMenuPanel().gameObject:Find "left_part")
  UIEventListener.Get(button:Find "offers_btn").onClick:Set(function()
    SoundManager.GetInstance():PlayAudioItem "popup_panel"
    WidgetManager.GetPanel("LobbyOffersPanel"):Show()
  end)
  column:AddBtnObj(ACTIVITY, button)
end

return Panel
