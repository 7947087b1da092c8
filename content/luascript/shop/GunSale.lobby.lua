-- Opens the shop's discounts on guns for the two days before the time that the server names at each login.
local SECONDS_OF_SALE = 2 * 24 * 3600

local function textOf(seconds) return os.date("%Y-%m-%d %H:%M:%S", seconds) end

local function takeSale()
  local ending = ZQ_GlobalData.g_iShopDiscountEndTimestamp
  ZQ_GlobalData.shopDiscount = textOf(ending - SECONDS_OF_SALE) .. "$" .. textOf(ending)
  local isOn = ZQ_GlobalData.GetShopDiscountLeftTime() ~= ""
  local isNew = Preferences.GetInt("Have_Shown_Discount_Red_Dot_" .. ZQ_GlobalData.m_iUserId) == 0
  local lobby = ZQ_LbMainMediator.Instance() -- which a newcomer has left already, for the tutorial
  if lobby then lobby:PlayMainPanel():SetShowRedDot(isOn and isNew) end
end

EventSystem.AddListener("S2C_HandleAuthenRes", takeSale)
