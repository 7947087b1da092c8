-- The second look at the lobby's replies, and the only one at its inside messages. A script that defines
-- `HandleNetMsg` or `HandleInsideMsg` here before a scene binds it consumes a message by answering true.
local bridge = {}

local ITEMS_OF_DAILY_GIFTS = 9100 -- and the VIP level

-- Sells the daily gift of the page that the VIP panel shows.
function bridge:OpenVipDaily()
  ZQ_QuibPointPanel.GetInstance():Display(ITEMS_OF_DAILY_GIFTS + ZQ_VipPanel.GetInstance().m_iCurShowIndex)
end

return bridge
