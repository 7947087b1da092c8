require "LoginModel"

-- Plays on as the guest that this machine knows, or as a new one.
local Command_GuestLogin = class "Command_GuestLogin"

function Command_GuestLogin:Execute()
  local model = ModelManager.GetModel(LoginModel)
  model:WithConsent(function()
    local guest = model:SavedGuest()
    if guest then return ZQ_LbHttpMsgReq.SendAppLoginReq(guest, 0) end
    ZQ_LoginCommand.bRegisterAutoLogin = true
    ZQ_LbHttpMsgReq.SendQuickReg("", "")
  end)
end

return Command_GuestLogin
