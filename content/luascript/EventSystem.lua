-- The scripts' events. Every event of the native bus arrives here too, under the name of its payload.
EventSystem = {}
EventTypes.C2CTimeLineFishPerformLoop = "TimeLineFishPerformLoopEvent"

-- A key's list is replaced and never changed, so that listeners may come and go while it is being called.
local listeners = {}
local nativeCounts = {}

local function without(key, handler, owner)
  local kept = {}
  for _, listener in ipairs(listeners[key] or {}) do
    if listener.handler == handler and listener.owner == owner then
      listener.removed = true
    else
      kept[#kept + 1] = listener
    end
  end
  return kept
end

-- With an owner, the handler is called as its method.
function EventSystem.AddListener(key, handler, owner)
  local list = without(key, handler, owner)
  list[#list + 1] = { handler = handler, owner = owner }
  listeners[key] = list
end

function EventSystem.RemoveListener(key, handler, owner)
  listeners[key] = without(key, handler, owner)
end

function EventSystem.SendEvent(key, ...)
  local list = listeners[key]
  if not list then return end
  for _, listener in ipairs(list) do
    if not listener.removed then
      if listener.owner then listener.handler(listener.owner, ...) else listener.handler(...) end
    end
  end
end

function EventSystem.DispatchLua(key, ...)
  EventSystem.SendEvent(key, ...)
end

function EventSystem.NativeEventCountChange(key, count)
  nativeCounts[key] = count
end

-- As last reported.
function EventSystem.NativeEventCount(key)
  return nativeCounts[key] or 0
end

return EventSystem
