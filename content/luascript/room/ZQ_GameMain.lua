-- Bound to a room's main script. It may define a function for any stage of the loading, and `Update`.
local RoomFeatures = require "RoomFeatures"

local GameMain = {}

local announced = {}

local function askForBanner(created)
  if announced[created.FishID] then EventUtils.Dispatch(ShowFishUIPanelEvent { fishType = created.FishID }) end
end

function GameMain:OnAssetLoadFinish()
  for _, fishType in ipairs(ZQ_GameExtraConfig.Instance().ShowComingFishId.ID) do announced[fishType] = true end
  EventSystem.AddListener("CreateFishEvent", askForBanner)
  RoomFeatures.Tell "EnterRoom"
end

function GameMain:OnDestroy()
  EventSystem.RemoveListener("CreateFishEvent", askForBanner)
  RoomFeatures.Tell "LeaveRoom"
end

return GameMain
