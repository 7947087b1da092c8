-- The scripts' side of the top menu: the shop's way in, and the operator's gifts and activities. It is required both by
-- its name and by its path, and both must give the one table.
LL_TopFuncBtns = LL_TopFuncBtns or {
  m_hasCheckDailyGiftShowUp = false, -- the day's first pop-ups have come as far as the noble gift
  offersGoldReward = false,
}

function LL_TopFuncBtns:ShopPanelPopUp()
  ZQ_ShopPanel.GetInstance():Display(true)
end

function LL_TopFuncBtns:AddBtnJinBiFanLi()
  self.offersGoldReward = true
end

function LL_TopFuncBtns:OnGoldRewardAct()
  require("ZQ_LbGoldRewardPanel"):OnGoldRewardAct()
end

return LL_TopFuncBtns
