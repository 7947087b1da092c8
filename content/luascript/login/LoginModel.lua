-- What the login screen knows: the saved accounts, which of them is chosen, and whether the terms are accepted.
LoginModel = class "LoginModel"

LoginModel.CHANGED = "LoginModelChanged"

local CONSENT_KEY = "HaveAgreedPrivacy" -- no login is sent without it

local function archive() return ZQ_UserInfoArchive.GetInstance() end
local function announce() EventSystem.SendEvent(LoginModel.CHANGED) end

function LoginModel:ctor()
  self.LastLoginAccountName = ModelManager.Property("", announce)
  -- Whether the consent of the account that is logging in has been noted.
  self.HaveAgreedPrivacy = ModelManager.Property(false)
end

-- At each visit of the login. Consent that was withdrawn in the lobby is asked for again.
function LoginModel:Reset()
  archive():Load()
  local latest = archive():GetDefaultUserInfo()
  self.LastLoginAccountName.Value = latest and latest.m_name or ""
  self.HaveAgreedPrivacy.Value = latest ~= nil and latest.m_hasAgreedPrivacy
  if latest and not latest.m_hasAgreedPrivacy then self:AcceptTerms(false) end
end

function LoginModel:TermsAccepted() return Preferences.GetInt(CONSENT_KEY) > 0 end

function LoginModel:AcceptTerms(accepted)
  Preferences.SetInt(CONSENT_KEY, accepted and 1 or 0)
  announce()
end

-- Runs `action` at once, or when the player has accepted the terms.
function LoginModel:WithConsent(action)
  if self:TermsAccepted() then return action() end
  ZQ_LoginTipPanel.GetInstance():DisplayYhxyAndYszc(function()
    self:AcceptTerms(true)
    action()
  end)
end

-- Notes the consent with the account that has logged in.
function LoginModel:NoteConsent()
  local account = self:ChosenAccount()
  self.HaveAgreedPrivacy.Value = true
  if account and not account.m_hasAgreedPrivacy then archive():UpdatePrivacyState(account, true) end
end

function LoginModel:Accounts() return archive().m_userInfoList end
function LoginModel:ChosenAccount() return archive():GetUserInfo(self.LastLoginAccountName.Value) end

function LoginModel:SavedGuest()
  for _, account in ipairs(self:Accounts()) do
    if ZQ_RegexHelper.JudgeIsTourist(account.m_name) then return account end
  end
end

function LoginModel:Forget(name)
  archive():Remove(name)
  self:ChooseAnother()
end

function LoginModel:SetAside(name)
  archive():SetAside(name)
  self:ChooseAnother()
end

function LoginModel:ChooseAnother()
  local account = self:ChosenAccount() or archive():GetDefaultUserInfo()
  self.LastLoginAccountName.Value = account and account.m_name or ""
  announce()
end

return LoginModel
