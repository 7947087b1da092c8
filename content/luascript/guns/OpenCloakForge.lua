-- In the power rooms a press on the own gun opens the exchange of energy, and not the collection as elsewhere. So the
-- way to the cloak's forge is a button of the exchange.
local OpenCloakForge = class "OpenCloakForge"

function OpenCloakForge:Start()
  self.gameObject:GetComponent("UIButton").onClick:Add(function()
    local room = ZQ_UIMediator.Instance()
    room:PowerExchangePanel():Hide()
    room:PlaneInfoPanel():ChangeGun() -- says why, if it can't
    local collection = ZQ_GunSystemPanel.GetInstance()
    if collection.gameObject:ActiveSelf() then collection:OnClick(collection.btnRobesForging) end
  end)
end

return OpenCloakForge
