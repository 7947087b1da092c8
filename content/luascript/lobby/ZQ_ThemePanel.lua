ZQ_ThemePanel = { SendThemePanelReq = require "ClosedActivity" }

function ZQ_ThemePanel.SetIsOpenByShopBtnFlag(byShopButton)
  ZQ_ThemePanel.openedByShopButton = byShopButton
end

return ZQ_ThemePanel
