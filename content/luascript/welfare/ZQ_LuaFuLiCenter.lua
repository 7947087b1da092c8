-- The scripts' tab of the welfare centre: what an old hand tells a new captain.
ZQ_LuaFuLiCenter = {}

local TAB = 7

local function lobby() return ZQ_LbMainMediator.Instance() end
local function centre() return lobby():fuliCenterPanel().gameObject end

function ZQ_LuaFuLiCenter:AddLuaBtn()
  lobby():LoadPanel("ZQ_LuaFuLiCenterTab_prefab", "luaBtn_" .. TAB, centre():FindDeep "grid")
end

-- Its tab has nothing to claim.
function ZQ_LuaFuLiCenter:UpdateHongDian() end

function ZQ_LuaFuLiCenter:ShowPanel(tab)
  if tab ~= TAB then return end
  if not IsAlive(self.page) then
    self.page = lobby():LoadPanel("ZQ_LuaFuLiCenterPage_prefab", "ZQ_LuaFuLiCenterPage", centre())
  end
  self.page:SetActive(true)
end

function ZQ_LuaFuLiCenter:HideCurPanel()
  if IsAlive(self.page) then self.page:SetActive(false) end
end

return ZQ_LuaFuLiCenter
