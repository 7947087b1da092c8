-- Hears the fish socket after the native commands and the fish, gun and music mediators. It may also define
-- UpdateFiftyMs().
local RoomFeatures = require "RoomFeatures"

local Mediator = {}

-- What the server tells with the login comes before the interface is made.
local early = {}

function Mediator:HandleNetMsg(type, message)
  local handlers, hud = RoomFeatures.handlers[type], ZQ_UIMediator.Instance()
  if not handlers or not hud then return end
  local function handle()
    for _, handler in ipairs(handlers) do FeatureScripts.Guard(handler, message) end
  end
  if hud.bInit then return handle() end
  if early.hud ~= hud then early = { hud = hud } end
  early[#early + 1] = handle
end

function Mediator:HandleInsideMsg(name, content)
  if name ~= "addAircraft" or content ~= GDUtil.GamePlayerNode().m_iTableNumExtra then return end
  RoomFeatures.Tell "SitDown"
  local waiting = early
  early = {}
  for _, handle in ipairs(waiting) do handle() end
end

return Mediator
