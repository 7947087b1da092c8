-- What this operator offers for the account beside the game: the terms can be read again in the lobby, and the customer
-- service has a page, which learns from the address who asks.
ZQ_GlobalData.ifShowPrivicy = 1
ZQ_GlobalData.clientUrl = CenterServerManage.GetWebMainUrl() .. "/mobile/service.html?"

-- Accounts of the game that this one replaces can move here.
ZQ_GlobalData.agentSwitchFlag, ZQ_GlobalData.agentSwitchGameName = "old", "浅海捕鱼"

return {}
