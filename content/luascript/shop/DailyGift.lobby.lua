-- Marks the shop's button while the day's free gift waits there.
require "Activities"

local function mark()
  local lobby = ZQ_LbMainMediator.Instance() -- which a newcomer has left already, for the tutorial
  if lobby then lobby:PlayMainPanel().gameObject:FindDeep("gift_spr"):SetActive(ZQ_GlobalData.ifGetNuanXinBag) end
end

EventSystem.AddListener("S2C_HandleAuthenRes", mark)
EventSystem.AddListener(ZQ_EventTypes.RefreshGameActBtn, mark) -- the gift has been claimed
