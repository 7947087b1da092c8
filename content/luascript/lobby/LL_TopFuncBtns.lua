-- The scripts' side of the top menu: the shop's way in, and the operator's gifts and activities. It is required both by
-- its name and by its path, and both must give the one table.
LL_TopFuncBtns = LL_TopFuncBtns or {
  m_hasCheckDailyGiftShowUp = false, -- the day's first pop-ups have come as far as the noble gift
}

function LL_TopFuncBtns:ShopPanelPopUp()
  ZQ_ShopPanel.GetInstance():Display(true)
end

-- The gold reward is an activity of the operator's, and not open here.
function LL_TopFuncBtns:AddBtnJinBiFanLi() end
function LL_TopFuncBtns:OnGoldRewardAct() end

return LL_TopFuncBtns
