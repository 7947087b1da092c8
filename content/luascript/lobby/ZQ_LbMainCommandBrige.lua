-- The first look at the replies of the lobby. A feature that lives in a script claims its types here; whatever nobody
-- claims goes on to the native panels.
local Bridge = {}

local replyHandlers = {}

-- `handler(bytes, dispatcherKey)` answers true when nobody else is to see the reply. Nil gives the type back.
function Bridge:Claim(messageType, handler)
  replyHandlers[messageType] = handler
end

function Bridge:HandleNetMsg(messageType, bytes, _, dispatcherKey)
  local handler = replyHandlers[messageType]
  return handler ~= nil and handler(bytes, dispatcherKey) == true
end

return Bridge
