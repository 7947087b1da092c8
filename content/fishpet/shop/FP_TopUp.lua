-- Sells the smallest pack of points from within the aquarium. It opens an order, has `ZQ_FPInfullPanel` show that
-- order's page, and asks the server about the order for as long as the panel waits.
local FP_TopUp = class "FP_TopUp"

local ITEM, YUAN = 12201, 6
local PAID = "1"
local SECONDS_TO_PAY, BETWEEN_CHECKS = 60, 1

local function payPanel()
  return ZQ_FPMainMediator.Instance().m_pFPShopPanel.gameObject:Parent():Find("ZQ_FPInfullPanel"):GetComponent "ZQ_FPInfullPanel"
end

local function ask(page, query, onAnswer)
  local url = ("%s/data/%s?userId=%d&userToken=%s&%s"):format(
    CenterServerManage.ServerUrl, page, ZQ_GlobalData.m_iUserId, WebRequest.Escape(ZQ_GlobalData.m_szUserToken), query)
  WebRequest.Get(url, function(request) onAnswer(request:Succeeded() and request:Body() or "") end)
end

local function alert(text, onConfirm) ZQ_AlertPanel.GetInstance():Display(text, "", onConfirm, onConfirm ~= nil) end

function FP_TopUp:Start()
  self.gameObject:GetComponent("UIButton").onClick:Add(function()
    alert(("是否充值%d元，获得%d点券？\n点券在大厅和房间里使用，水族箱里用不上。"):format(YUAN, YUAN), function() self:Order() end)
  end)
end

function FP_TopUp:Order()
  local button = self.gameObject
  ask("appPay.do", "szCpParams=" .. ITEM, function(answer)
    if not IsAlive(button) then return end
    local order, page = answer:match "^ok_([^_]+)_(.+)$"
    if not order then return alert "暂时无法充值，请稍后再试" end
    -- The panel adds a query of its own to the pay page's address; behind "#" that stays in the browser.
    local usual = CenterServerManage.m_urlInfullUrl
    CenterServerManage.m_urlInfullUrl = page .. "#"
    payPanel():OnInfull(ITEM)
    CenterServerManage.m_urlInfullUrl = usual
    self.order, self.pageIsOpen, self.nextCheck = order, true, 0
    -- By these the shop and the next login find what is paid for later.
    ZQ_InfullManager.GetInstance().infullBase.centerOrderNo = order
    ZQ_InfullManager.GetInstance():UpdateOrderArchive(YUAN)
  end)
end

function FP_TopUp:Update()
  if not self.order then return end
  local panel = payPanel()
  if not panel.bShow then
    self.order = nil
  elseif self.pageIsOpen then
    -- A desktop's browser counts as closed at once, long before anyone has paid.
    self.pageIsOpen = not ZQ_FishPetMain.GetInstance().m_bCanCloseWindow
    if not self.pageIsOpen then panel:InfullPanelStart(SECONDS_TO_PAY) end
  elseif Clock.Now() >= self.nextCheck then
    self.nextCheck = Clock.Now() + BETWEEN_CHECKS
    self:Check(panel)
  end
end

function FP_TopUp:Check(panel)
  ask("checkOrder.do", "orderNo=" .. WebRequest.Escape(self.order), function(answer)
    if answer:match '"resultType"%s*:%s*"?(%d+)' ~= PAID or not (IsAlive(panel) and panel.bShow) then return end
    local spent = ZQ_GlobalData.g_iTotalInfullNum // 100 -- points count for the VIP level only when they are spent
    panel:OnInfullSuccess(spent, spent, 0, 0, 0)
    ZQ_InfullCommonPanel.RefreshBalance()
  end)
end

return FP_TopUp
