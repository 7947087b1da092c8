-- The features of the rooms that are written in Lua, "X.seat.lua" each. Such a script returns a table, which may have
--   hears = { [type] = function(message) … end }  -- for messages of the fish socket, after all native code
--   EnterRoom, LeaveRoom  -- functions for the room's beginning and end
--   SitDown               -- and for when the interface has the player's own seat
require "FeatureScripts"

local RoomFeatures = { all = {}, handlers = {} } -- lists, those of the handlers by type

local function add(feature)
  for type, handle in pairs(feature.hears or {}) do
    RoomFeatures.handlers[type] = RoomFeatures.handlers[type] or {}
    table.insert(RoomFeatures.handlers[type], handle)
  end
  table.insert(RoomFeatures.all, feature)
end
for _, feature in ipairs(FeatureScripts.Load "seat") do FeatureScripts.Guard(add, feature) end

function RoomFeatures.Tell(event)
  for _, feature in ipairs(RoomFeatures.all) do
    if feature[event] then FeatureScripts.Guard(feature[event]) end
  end
end

return RoomFeatures
