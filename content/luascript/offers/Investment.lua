-- Opens the investment plans, and hands their panel what the server answers.
local Investment = {}

local function panel() return ZQ_LbInvestPanel.GetInstance() end

local handlers = {
  [ZQ_LbMsgType.INVEST_INFO] = function()
    local opens = Investment.isOpening and not ZQ_LbHttpMsgReq.IsReplyLate()
    if opens then panel():Display() else panel():Refresh() end
    -- After a late answer, the player may have tried again.
    Investment.isOpening = Investment.isOpening and not opens and ZQ_LbHttpMsgReq.IsAwaited(ZQ_LbMsgType.INVEST_INFO)
  end,
  [ZQ_LbMsgType.INVEST] = function()
    ZQ_LbMainMediator.Instance():HandlePlayerInfoRefresh()
    panel():Refresh()
  end,
  [ZQ_LbMsgType.RECEIVE_YIELD] = function(reply)
    local result, gold = string.unpack("<i4i4", reply)
    if result ~= 0 then return end
    panel():ReceiveMoney(gold)
    panel():Refresh()
  end,
}

local function buyBigPlan()
  if GDUtil.LobbyPlayerNode().m_bCanInvest then
    ZQ_QuibPointPanel.GetInstance():Display(ZQ_PropManage.g_iBigInvestPackage)
  else
    ZQ_AlertPanel.GetInstance():Display "投资计划已结束"
  end
end

function Investment.Open()
  local lobby = ZQ_LbMainMediator.Instance()
  if Investment.lobby ~= lobby then
    Investment.lobby = lobby
    lobby.HandleNetMsgEvent:Add(function(type, reply)
      if handlers[type] then handlers[type](reply) end
    end)
    UIEventListener.Get(panel().invest_btn2.gameObject).onClick:Set(buyBigPlan)
  end
  Investment.isOpening = true
  ZQ_LbHttpMsgReq.SendInvestInfoReq()
end

return Investment
