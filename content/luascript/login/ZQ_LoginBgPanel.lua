-- The title picture, with its small print and its music.
local ZQ_LoginBgPanel = class("ZQ_LoginBgPanel", LuaPanel)

local function startMusic()
  local sound = SoundManager.GetInstance()
  sound:SetAudioMixer(AssetsUtil.GetAsset("KelvoAudioMixer_mixer", "AudioMixer"))
  sound:ResetAudioController(AssetsUtil.GetAsset("KelvoAudioControllerRuntime_prefab", "Template"))
  ZQ_GlobalData.initSound()
  sound:PlayMusic("login_music")
end

function ZQ_LoginBgPanel:Init()
  local function label(name) return self.gameObject:Find(name):GetComponent("UILabel") end
  label("publication"):SetText(ZQ_GlobalData.GetPublicationDescription())
  label("version"):SetText("v" .. CenterServerManage.m_fClientVersion)
  startMusic()
end

return ZQ_LoginBgPanel
