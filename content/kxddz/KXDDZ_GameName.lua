-- Has a label name the game as the lobby does: at the weekend, with a wildcard, it is another one.
local KXDDZ_GameName = class "KXDDZ_GameName"

function KXDDZ_GameName:Start()
  local name = GlobalData.GetSmallGameNameByGameID(ZQ_GlobalData.GetCurrentGameId())
  if name ~= "" then self.gameObject:GetComponent("UILabel"):SetText(name) end
end

return KXDDZ_GameName
