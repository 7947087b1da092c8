-- What an activity of the operator's does while this content has no screen for it: it says so.
return function()
  local lobby = ZQ_LbMainMediator.Instance()
  if lobby then lobby:TipsPanel():DisplayMainTips("活动暂未开放") end
end
