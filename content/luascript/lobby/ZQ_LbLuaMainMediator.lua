-- Bound anew in every scene that takes part in the lobby's protocol.
local Mediator = {}

-- "<client version>_<agent>_1_<code version>", for scripts that must tell the builds apart.
function Mediator:SetNativeData(build)
  self.build = build
end

return Mediator
