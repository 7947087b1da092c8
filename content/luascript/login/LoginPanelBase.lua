require "LoginModel"

-- What the scripted panels of the login share.
local LoginPanelBase = class("LoginPanelBase", LuaPanel)

local PAGES = { yhxy_lab = "PrivacyUrl", yszc_lab = "YszcUrl", thirdParty_lab = "ThirdPartyUrl", info_collect_lab = "InfoCollectUrl" }

function LoginPanelBase:ctor() self.model = ModelManager.GetModel(LoginModel) end

function LoginPanelBase:OnClickGo(object)
  SoundManager.GetInstance():PlayAudioItem("com_button_M")
  local page = PAGES[object.name]
  if not page then return LuaPanel.OnClickGo(self, object) end
  if ZQ_GlobalData[page] ~= "" then PlatformAPI.OpenBrowser(ZQ_GlobalData[page]) end
end

return LoginPanelBase
