ZQ_LbGrowthFundGiftPanel = { Display = require "ClosedActivity" }

return ZQ_LbGrowthFundGiftPanel
