-- The script of the banners that ShowFishComeManager shows. Only the common one has widgets to fill in.
local ComingPanel = class("ZQ_CommonComingPanel", LuaPanel)

local FISH_WIDTH, FISH_HEIGHT = 210, 110

function ComingPanel:SetFishTypeID(fishType) self.fishType = fishType end

function ComingPanel:SetIsUseCommonSuperFishComingPanel(flag)
  if flag ~= 1 then return end
  self:Widget("name_lab", "UILabel"):SetText(TbFishBaseConfig.Instance:Get(self.fishType).Name .. "现身")
  local fish = self:Widget("fish_spr", "UISprite")
  fish:SetAtlas(ZQ_AtlasManager.GetInstance():GetTaskFishUIAtlas(self.fishType))
  fish:SetSpriteName("taskFish_" .. self.fishType)
  local size = fish:PictureSize()
  local scale = math.min(FISH_WIDTH / math.max(size.x, 1), FISH_HEIGHT / math.max(size.y, 1))
  fish:SetSize(math.floor(size.x * scale), math.floor(size.y * scale))
end

function ComingPanel:SetMaxBet(maxBet)
  local label = self:Widget("bet_lab", "UILabel")
  if label then label:SetText(tostring(maxBet)) end
end

function ComingPanel:Widget(name, kind)
  local object = self.gameObject:FindDeep(name)
  return object and object:GetComponent(kind)
end

return ComingPanel
