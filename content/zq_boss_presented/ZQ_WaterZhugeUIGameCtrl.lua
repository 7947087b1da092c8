-- Shows the kill of a water strategist that a script has made.
local KillShow = require "KillShow"

ZQ_WaterZhugeUIGameCtrl = class("ZQ_WaterZhugeUIGameCtrl", KillShow)

local instance

function ZQ_WaterZhugeUIGameCtrl.GetInstance()
  instance = instance or new "ZQ_WaterZhugeUIGameCtrl"
  return instance
end

return ZQ_WaterZhugeUIGameCtrl
