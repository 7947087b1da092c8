-- A button of a form, behind which the mailbox opens above it.
local OpenMailbox = class "OpenMailbox"

function OpenMailbox:Start()
  self.gameObject:GetComponent("UIButton").onClick:Add(function()
    ZQ_LbMainMediator.Instance():PlayMainPanel():ShowLetterWeb()
  end)
end

return OpenMailbox
