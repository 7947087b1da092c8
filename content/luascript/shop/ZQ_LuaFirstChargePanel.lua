-- The cards of the first-charge pack. ZQ_LuaFirstChargeCtrl opens it.
local Panel = class("ZQ_LuaFirstChargePanel", LuaPanel)

local CARDS, ROWS = 5, 3
local GEMS = 1 -- the ids above it are props

local widgets = { "close_btn@UIButton" }
for card = 1, CARDS do
  table.insert(widgets, (("gift_#@UISprite, discount_#@UILabel, buy_#@UIButton, price_#@UILabel"):gsub("#", card)))
  for row = 1, ROWS do table.insert(widgets, (("icon_#@UISprite, count_#@UILabel"):gsub("#", card .. "_" .. row))) end
end
Panel.m_compsDes = table.concat(widgets, ", ")

function Panel:Init()
  self:OnClick("close_btn", self.Decline)
  for card = 1, CARDS do
    self:OnClick("buy_" .. card, function()
      ZQ_FirstChargePanel.GetInstance():OfferGift(self.gifts[card].ItemID, function() self:Close() end)
    end)
  end
end

function Panel:FillCard(card, gift)
  local comps = self.m_comps
  comps["gift_" .. card]:SetVisible(gift ~= nil)
  if not gift then return end
  comps["discount_" .. card]:SetText(gift.Discount .. "折特惠")
  comps["price_" .. card]:SetText(tostring(gift.Price))
  for row = 1, ROWS do
    local id, count = gift.PropIDArr[row], gift.PropNumArr[row]
    local icon, label = comps[("icon_%d_%d"):format(card, row)], comps[("count_%d_%d"):format(card, row)]
    icon.gameObject:Parent():SetActive(id ~= nil and count ~= nil)
    if id and count then
      local amount = ZQ_PropManage.getItemNumText(id, count, false, true, true)
      icon:SetSpriteName("prop_" .. id)
      label:SetText(id > GEMS and ZQ_PropManage.getItemName(id) .. " x" .. amount or amount)
    end
  end
end

function Panel:Open(gifts, afterClose)
  self.gifts, self.afterClose = gifts, afterClose
  self:Show()
  for card = 1, CARDS do self:FillCard(card, gifts[card]) end
  SoundManager.GetInstance():PlayAudioItem "popup_panel"
end

function Panel:Close()
  LuaPanel.Close(self)
  ZQ_FirstChargePanel.GetInstance():ClosePanel()
end

function Panel:Decline()
  self:Close()
  self.afterClose()
end

return Panel
