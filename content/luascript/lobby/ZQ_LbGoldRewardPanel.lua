ZQ_LbGoldRewardPanel = { OnGoldRewardAct = require "ClosedActivity" }

return ZQ_LbGoldRewardPanel
