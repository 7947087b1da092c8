require "LoginModel"

-- Logs in with a typed name and password, or without them with the chosen saved account.
local Command_AccountLogin = class "Command_AccountLogin"

function Command_AccountLogin:Execute(name, password)
  local model = ModelManager.GetModel(LoginModel)
  model:WithConsent(function()
    local saved = model:ChosenAccount()
    if name then
      ZQ_LbHttpMsgReq.SendAppLoginReq(LoginKind.kTyped, name, password)
    elseif saved then
      ZQ_LbHttpMsgReq.SendAppLoginReq(saved, 0)
    end
  end)
end

return Command_AccountLogin
