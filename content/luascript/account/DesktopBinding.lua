-- A link that binds the account to one of the desktop edition. The client has the form, but leaves opening it, its wait
-- for the next code and its end to scripts.
local DesktopBinding = class "DesktopBinding"

local form

local function makeForm()
  local anchor = ZQ_LbMainMediator.Instance().m_centerAnchor
  local object = AssetsUtil.Instantiate("ZQ_LbBindaccountPanel_prefab", anchor)
  local made = object:AddComponent "ZQ_LbBindaccountPanel"
  made:Start()
  return made
end

local function follow(reply)
  if not IsAlive(form) or not form.gameObject:ActiveSelf() then return end
  if reply == ZQ_LbMsgType.SEND_SMS_REQ then form:OnSMSCodeSuccess() end
  if reply ~= ZQ_LbMsgType.BIND_PC_USER_ID then return end
  ZQ_GlobalData.IsBind, ZQ_GlobalData.g_fillPhoneNum = true, form.phonenumber_input:GetValue()
  form:Hide()
  ZQ_LbMainMediator.Instance():LeftMenuPanel().Bindaccount_btn:SetVisible(false)
  ServerActivity.Config[14] = false
  EventSystem.SendEvent(ZQ_EventTypes.RefreshGameActBtn, 14)
end

function DesktopBinding:Start()
  self.gameObject:GetComponent("UIButton").onClick:Add(function()
    if not IsAlive(form) then form = makeForm() end
    ZQ_LbBindTelphonePanel.GetInstance():DisPlay(false)
    form:Show()
  end)
end

ZQ_LbMainCommand.OnLobbyNetMsgRes:Add(follow)

return DesktopBinding
