-- The player's card offers a nickname only to accounts of a channel. This operator has none, and offers it to everyone
-- who still goes by the account's name.
local FirstNickname = class "FirstNickname"

function FirstNickname:OnEnable()
  local card = self.gameObject:GetComponent "ZQ_LbInformationPanel" -- added only after the template has woken
  if not card or ZQ_GlobalData.CheckIsUseAgentLogin() or ZQ_GlobalData.checkIsMarrit() then return end
  local player = GDUtil.LobbyPlayerNode()
  card.btn_setnickname:SetVisible(player.m_szNickName == player.m_szUserName)
end

return FirstNickname
