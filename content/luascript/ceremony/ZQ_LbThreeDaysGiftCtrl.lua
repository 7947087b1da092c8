-- The first of the day's pop-ups: the three-day ceremony, until the day's gifts have been earned.
ZQ_LbThreeDaysGiftCtrl = {}

-- `done(shown)` lets the next pop-up open.
function ZQ_LbThreeDaysGiftCtrl:PopPanel(done)
  WidgetManager.GetPanel("ZQ_LbThreeDaysGiftPanel"):Open(done)
end

return ZQ_LbThreeDaysGiftCtrl
