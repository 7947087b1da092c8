-- Asks for consent to the terms before the first game.
local ZQ_PrivacyPanel = class("ZQ_PrivacyPanel", require "LoginPanelBase")

ZQ_PrivacyPanel.m_compsDes =
  "agree_btn@UIButton, refuse_btn@UIButton, yhxy_lab@UILabel, yszc_lab@UILabel, thirdParty_lab@UILabel, info_collect_lab@UILabel"

function ZQ_PrivacyPanel:Init()
  self:OnClick("agree_btn", self.Agree)
  self:OnClick("refuse_btn", function() ZQ_GlobalData.OnRejectPrivacy() end)
end

function ZQ_PrivacyPanel:Agree()
  self.model:AcceptTerms(true)
  self:Hide()
end

return ZQ_PrivacyPanel
