-- Bound to the room's bridge, which tells it where the player is. With no pop-ups defined here, the room shows its own.
local MainEnter = {}

function MainEnter:SetNativeData(data)
  local version, agent, roomType = data:match "^(.*)_(-?%d+)_(-?%d+)$"
  self.version, self.agentId, self.roomType = version, tonumber(agent), tonumber(roomType)
end

return MainEnter
