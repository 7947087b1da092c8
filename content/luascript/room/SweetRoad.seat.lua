-- The road of sweets has no native command, so its messages reach the card's own handlers from here.
local function toCard(method)
  return function(message) ZQ_UIMediator.Instance()[method](ZQ_UIMediator.Instance(), message) end
end

return { hears = {
  [GuideTaskMsgType.UDP_GUIDE_TASK_BEGIN] = toCard "HandleNewGuideTaskBeginNotice",
  [GuideTaskMsgType.UDP_GUIDE_TASK_PROGRESS] = toCard "HandleNewGuideTaskProgressNotice",
  [GuideTaskMsgType.UDP_GUIDE_TASK_ADD] = toCard "HandleNewGuideAddTaskNotice",
} }
