-- By the button on room 6's tile, to the first table of the first server that isn't kept for VIPs.
local steps = require "steps"

return function()
  steps.classic_tile(6)
  drive.press "shenhai_btn"
  drive.await(function() return drive.shows "ZQ_LbChooseRoomPanel" end)
  drive.wait(0.5)
  steps.picture "tables"
  drive.press "table_3"
end
