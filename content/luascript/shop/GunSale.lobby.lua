-- Opens the shop's discounts on guns until the time that the server names at each login, which has passed when there is
-- no sale.
local function textOf(seconds) return os.date("%Y-%m-%d %H:%M:%S", seconds) end

local function takeSale()
  ZQ_GlobalData.shopDiscount = textOf(0) .. "$" .. textOf(ZQ_GlobalData.g_iShopDiscountEndTimestamp)
  local isOn = ZQ_GlobalData.GetShopDiscountLeftTime() ~= ""
  local isNew = Preferences.GetInt("Have_Shown_Discount_Red_Dot_" .. ZQ_GlobalData.m_iUserId) == 0
  local lobby = ZQ_LbMainMediator.Instance() -- which a newcomer has left already, for the tutorial
  if lobby then lobby:PlayMainPanel():SetShowRedDot(isOn and isNew) end
end

EventSystem.AddListener("S2C_HandleAuthenRes", takeSale)
