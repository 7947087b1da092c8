-- What the task page doesn't know by itself: the awards' pictures, and where some tasks are done.
LL_TaskFuncs = {}

function LL_TaskFuncs:GetTaskAward(propId) return "award_" .. propId end

function LL_TaskFuncs:TaskGoComplete(taskType)
  if tonumber(taskType) ~= NewDailyTaskType.SPEND_POINTS then return end
  ZQ_LbMainMediator.Instance():fuliCenterPanel():HidePanel()
  LL_TopFuncBtns:ShopPanelPopUp()
end

return LL_TaskFuncs
