-- The three-day ceremony, the first of the day's pop-ups.
ZQ_LbThreeDaysGiftCtrl = {}

-- `done(shown)` lets the next pop-up open.
function ZQ_LbThreeDaysGiftCtrl:PopPanel(done)
  local progress = ZQ_GlobalData.threeDayCeremonyRewardDef
  local text = ("三日庆典进行中！\n今日进度：%d / %d"):format(progress.iBetToday, progress.iTotalBet)
  if not ZQ_AlertPanel.GetInstance():Display(text, "", function() done(true) end) then done(false) end
end

return ZQ_LbThreeDaysGiftCtrl
