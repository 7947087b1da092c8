-- What ZQ_FirstChargePanel asks of the scripts: to fetch the first-charge gifts, and to show them.
ZQ_LuaFirstChargeCtrl = {}

function ZQ_LuaFirstChargeCtrl:RequestMainData(done) ZQ_FirstChargePanel.GetInstance():FetchGifts(done) end

-- The diamonds' button goes on asking for the pack until the next login, also when it has been bought.
function ZQ_LuaFirstChargeCtrl:OpenPanel(_, afterClose)
  if not ZQ_GlobalData.ShowFirstCrgePack() then
    afterClose()
    return false
  end
  WidgetManager.GetPanel("ZQ_LuaFirstChargePanel"):Open(ZQ_FirstChargePanel.GetInstance().gifts, afterClose)
  return true
end

ZQ_LuaFirstChargeCtrl.PopPanel = ZQ_LuaFirstChargeCtrl.OpenPanel

return ZQ_LuaFirstChargeCtrl
