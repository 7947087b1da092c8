-- The operator's activities by number: which are running, and how their buttons look.
NewActivityType = { Shop = 1, FuLiZhongXin = 3, ShouChongTeHui = 10 }

ServerActivity = { Config = {} }

ActivityBtnConfig = { Config = {} }
for _, activity in pairs(NewActivityType) do ActivityBtnConfig.Config[activity] = { EnableRedDot = false } end

ZQ_EventTypes = ZQ_EventTypes or {}
ZQ_EventTypes.RefreshGameActBtn = "RefreshGameActBtn"

return ServerActivity
