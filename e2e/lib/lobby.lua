-- What scripts do in the lobby.

local steps = require "steps"

local lobby = {}

-- With the back key, as a player who hasn't entered a room does.
function lobby.leave()
  drive.key("Back")
  drive.wait(0.5)
  drive.press("alert_cancel_btn")
  drive.await(function() return drive.scene() == "ZQ_Login" end)
end

function lobby.leaveAndReturn()
  lobby.leave()
  steps.guest()
end

return lobby
