-- The pot of gold is announced by a banner of its own, when it is its turn among the other banners.
local POT = 176

local function announce(banner)
  if banner.FishID == POT then ZQ_UIMediator.Instance():BossCornucopiaComingPanel():ShowAnim() end
end

return {
  EnterRoom = function() EventSystem.AddListener("OnFishComingPanelShow", announce) end,
  LeaveRoom = function() EventSystem.RemoveListener("OnFishComingPanelShow", announce) end,
}
