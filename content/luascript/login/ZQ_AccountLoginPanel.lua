-- Logs in with a name and a password.
local ZQ_AccountLoginPanel = class("ZQ_AccountLoginPanel", require "LoginPanelBase")

ZQ_AccountLoginPanel.m_compsDes = "close_btn@UIButton, submit_btn@UIButton, forgot_btn@UIButton"

function ZQ_AccountLoginPanel:Init()
  self.user = self.gameObject:Find("user_input"):GetComponent("UIInput")
  self.password = self.gameObject:Find("password_input"):GetComponent("UIInput")
  self:OnClick("close_btn", self.Hide)
  self:OnClick("submit_btn", self.Submit)
  self:OnClick("forgot_btn", function() ZQ_LbResetPassWordPanel.GetInstance():ShowPanel() end)
  for _, field in ipairs { self.user, self.password } do
    field.onChange:Add(function() self:ShowWhetherFilled() end)
    field.onSubmit:Add(function() self:LeadOn() end)
  end
  self:ShowWhetherFilled()
  EventSystem.AddListener("OnLoginComplete", self.AskAgain, self)
end

function ZQ_AccountLoginPanel:OnDestroy() EventSystem.RemoveListener("OnLoginComplete", self.AskAgain, self) end

function ZQ_AccountLoginPanel:Open()
  self:Show()
  self:AskAgain()
end

function ZQ_AccountLoginPanel:AskAgain()
  if not self:IsShown() then return end
  self.password:SetValue("")
  local first = self.user:GetValue() == "" and self.user or self.password
  first:SetSelected(true)
end

function ZQ_AccountLoginPanel:Entries() return self.user:GetValue():match "^%s*(.-)%s*$", self.password:GetValue() end

function ZQ_AccountLoginPanel:ShowWhetherFilled()
  local name, password = self:Entries()
  self.m_comps.submit_btn:SetInteractable(name ~= "" and password ~= "")
end

-- Enter goes to what is missing.
function ZQ_AccountLoginPanel:LeadOn()
  local name, password = self:Entries()
  if name == "" then self.user:ContinueHere() elseif password == "" then self.password:ContinueHere() end
end

function ZQ_AccountLoginPanel:Submit() Command.Execute(require "Command_AccountLogin", self:Entries()) end

return ZQ_AccountLoginPanel
