require "LoginModel"

-- Runs the login screen: opens its panels, covers it while a request is under way, and gives Enter and Escape to the
-- panel in front.
local ZQ_LoginMain = class "ZQ_LoginMain"

local REQUESTS = {
  ZQ_LoginMsgType.HANDLE_REGISTER, ZQ_LoginMsgType.APP_USER_LOGIN, ZQ_LoginMsgType.REGISTER_WITH_DETAIL, ZQ_LbMsgType.FILL_ACCOUNT,
}

-- Of these, a key presses the first that the panel shows.
local ENTER_BUTTONS = { "alert_confirm_btn", "confirm_btn", "agree_btn", "submit_btn", "btn_commit", "btn_commit_gift", "login_btn", "guest_btn" }
local BACK_BUTTONS = { "alert_cancel_btn", "close_btn", "refuse_btn", "outside" }
local ALERT_BACK_BUTTONS = { "alert_cance_top_btn", "alert_confirm_btn" } -- its lesser button refuses the terms, and quits

local function isWaiting()
  for _, request in ipairs(REQUESTS) do
    if ZQ_LbHttpMsgReq.MsgTypeWhetherSendReq(request) then return true end
  end
  return false
end

local function frontPanel()
  for _, over in ipairs { ZQ_AlertPanel, ZQ_LbResetPassWordPanel } do -- the widget manager doesn't know these
    local panel = over.m_instance
    if panel and panel.gameObject:ActiveSelf() then return panel, panel.EventClick end
  end
  local shown = WidgetManager.GetInstance():GetShowPanelList()
  return shown[#shown], shown[#shown].OnEventClick
end

local function pressFirstOf(names)
  local panel, click = frontPanel()
  for _, name in ipairs(names) do
    local button = panel.gameObject:FindDeep(name)
    if button and button:ActiveInHierarchy() then
      click(panel, button)
      return true
    end
  end
  return false
end

local function goBack()
  local name = frontPanel().gameObject.name
  if pressFirstOf(name == "ZQ_AlertPanel" and ALERT_BACK_BUTTONS or BACK_BUTTONS) then return end
  if name == "ZQ_LoginTipPanel" then
    pressFirstOf { "alert_confirm_btn" }
  elseif name == "ZQ_LoginPanel" then
    ZQ_LoginTipPanel.GetInstance():Display("确定要退出游戏吗？", true, function() Application.Quit() end)
  end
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

  local enter, back = Input.KeyDown(Key.Enter), Input.KeyDown(Key.Back)
  if not (enter or back) or DeveloperConsoleBehaviour.HasKeys() then return end
  if Input.Composition() ~= "" or ZQ_GlobalData.LoadingRoot().gameObject:ActiveSelf() then return end
  if enter then pressFirstOf(ENTER_BUTTONS) else goBack() end
end

function ZQ_LoginMain:OnDestroy()
  if Scene.ActiveName() == "ZQ_Lobby" then self.model:NoteConsent() end
end

return ZQ_LoginMain
