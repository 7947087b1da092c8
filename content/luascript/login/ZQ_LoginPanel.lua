-- The ways into the game: the saved accounts, a guest, a typed account, a new one.
local ZQ_LoginPanel = class("ZQ_LoginPanel", require "LoginPanelBase")

local ROWS, ROW_HEIGHT = 5, 52
local WAYS_BELOW_ACCOUNT, WAYS_ALONE = -204, -120

local widgets = {
  "account_btn@UIButton, account_lab@UILabel, login_btn@UIButton, guest_btn@UIButton, password_btn@UIButton",
  "register_btn@UIButton, agree_box@UIToggle, yhxy_lab@UILabel, yszc_lab@UILabel, outside@UIWidget, sheet@UISprite",
}
for row = 1, ROWS do widgets[#widgets + 1] = ("choose_#@UIButton, name_#@UILabel, forget_#@UIButton"):gsub("#", row) end
ZQ_LoginPanel.m_compsDes = table.concat(widgets, ",")

function ZQ_LoginPanel:Init()
  self.list = self.gameObject:Find("accounts")
  self:OnClick("login_btn", function() Command.Execute(require "Command_AccountLogin") end)
  self:OnClick("guest_btn", function() Command.Execute(require "Command_GuestLogin") end)
  self:OnClick("password_btn", function() WidgetManager.GetPanel("ZQ_AccountLoginPanel"):Open() end)
  self:OnClick("register_btn", self.Register)
  self:OnClick("account_btn", function() self.list:SetActive(true) end)
  self:OnClick("outside", function() self.list:SetActive(false) end)
  for row = 1, ROWS do
    self:OnClick("choose_" .. row, function() self:Choose(self.model:Accounts()[row]) end)
    self:OnClick("forget_" .. row, function() self:Forget(self.model:Accounts()[row]) end)
  end
  local box = self.m_comps.agree_box
  self:Refresh()
  box.onChange:Add(function() self.model:AcceptTerms(box:GetValue()) end)
  EventSystem.AddListener(LoginModel.CHANGED, self.Refresh, self)
end

function ZQ_LoginPanel:OnDestroy() EventSystem.RemoveListener(LoginModel.CHANGED, self.Refresh, self) end

function ZQ_LoginPanel:Refresh()
  local accounts, chosen = self.model:Accounts(), self.model:ChosenAccount()
  self.m_comps.agree_box:SetValue(self.model:TermsAccepted())
  self.m_comps.account_lab:SetText(chosen and chosen.m_name or "")
  self.gameObject:Find("saved"):SetActive(chosen ~= nil)
  self.m_comps.guest_btn.gameObject:GetComponent("UISubmitButton"):SetEnabled(not chosen)
  self.gameObject:Find("ways"):SetLocalPosition { 0, chosen and WAYS_BELOW_ACCOUNT or WAYS_ALONE, 0 }

  self.m_comps.sheet:SetHeight(math.min(#accounts, ROWS) * ROW_HEIGHT + 14)
  for row = 1, ROWS do
    self.list:Find("row_" .. row):SetActive(accounts[row] ~= nil)
    if accounts[row] then self.m_comps["name_" .. row]:SetText(accounts[row].m_name) end
  end
  if not chosen then self.list:SetActive(false) end
end

function ZQ_LoginPanel:Choose(account)
  self.model.LastLoginAccountName.Value = account.m_name
  self.list:SetActive(false)
end

function ZQ_LoginPanel:Forget(account)
  local name = account.m_name
  local warning = ZQ_RegexHelper.JudgeIsTourist(name) and "\n游客账号删除后将无法找回。" or ""
  ZQ_LoginTipPanel.GetInstance():Display(("从本机删除账号 %s？%s"):format(name, warning), true, function() self.model:Forget(name) end)
end

function ZQ_LoginPanel:Register()
  self.model:WithConsent(function()
    local form = ZQ_RegisterSpecialPanel.GetInstance()
    form:Show()
    form.gameObject:Find("account_input"):GetComponent("UIInput"):SetSelected(true)
  end)
end

return ZQ_LoginPanel
