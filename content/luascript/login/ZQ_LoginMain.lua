require "LoginModel"

-- Runs the login screen: opens its panels, covers it while a request is under way, and asks whether to quit.
local ZQ_LoginMain = class "ZQ_LoginMain"

local REQUESTS = {
  ZQ_LoginMsgType.HANDLE_REGISTER, ZQ_LoginMsgType.APP_USER_LOGIN, ZQ_LoginMsgType.REGISTER_WITH_DETAIL, ZQ_LbMsgType.FILL_ACCOUNT,
}

local function isWaiting()
  for _, request in ipairs(REQUESTS) do
    if ZQ_LbHttpMsgReq.MsgTypeWhetherSendReq(request) then return true end
  end
  return false
end

function ZQ_LoginMain:Init()
  local model = ModelManager.GetModel(LoginModel)
  model:Reset()
  WidgetManager.GetPanel("ZQ_LoginPanel"):Show()
  self.cover = WidgetManager.GetPanel("ZQ_LoginWaitPanel")
  if not model:TermsAccepted() then WidgetManager.GetPanel("ZQ_PrivacyPanel"):Show() end
  VersionUpdateManager.Instance():GetUpdateInfo()
  self.model = model
end

function ZQ_LoginMain:Update()
  if not LoginManager.CheckInstance() then return end
  if isWaiting() then self.cover:Show() else self.cover:Hide() end

  if not Input.KeyDown(Key.Back) or DeveloperConsoleBehaviour.HasKeys() then return end
  if ZQ_GlobalData.LoadingRoot().gameObject:ActiveSelf() or UIEventRouter.GoBack() then return end
  ZQ_LoginTipPanel.GetInstance():Display("确定要退出游戏吗？", true, function() Application.Quit() end)
end

function ZQ_LoginMain:OnDestroy()
  if Scene.ActiveName() == "ZQ_Lobby" then self.model:NoteConsent() end
end

return ZQ_LoginMain
