-- The day's gifts for the time spent in rooms, with what is left until the next.
local OnlineGifts = require "OnlineGifts"

local Panel = class("ZQ_OnlineGiftPanel", LuaPanel)
Panel.m_compsDes = "close_btn@UIButton, claim_btn@UIButton, left_lab@UILabel"

function Panel:Init()
  self:OnClick("close_btn", self.Close)
  self:OnClick("claim_btn", OnlineGifts.Claim)
end

function Panel:Show()
  self.this:Show()
  self:Refresh()
end

-- A cell is made for the large picture of gold, beside which the others look lost.
local function enlarge(item, gift)
  local scale = gift.id == 0 and 1 or gift.id == 1 and 1.3 or 1.8
  for _, name in ipairs { "award_spr_0", "award_spr_1" } do item:Find(name):SetLocalScale { scale, scale, 1 } end
end

function Panel:Refresh()
  for i, gift in ipairs(OnlineGifts.gifts) do
    local cell = self.gameObject:FindDeep("gift_" .. i)
    local item = cell:Find "item"
    local content = item:GetComponent "OnlineGiftRewardItem"
    content:Init()
    content:SetPropData(gift.id, gift.count)
    enlarge(item, gift)
    cell:Find("time"):GetComponent("UILabel"):SetText(("%d 分钟"):format(gift.seconds // 60))
    cell:Find("claimed"):SetActive(i <= OnlineGifts.claimed)
    cell:Find("lit"):SetActive(i == OnlineGifts.claimed + 1)
  end
  self:CountDown()
end

function Panel:CountDown()
  local label, gift = self.m_comps.left_lab, OnlineGifts.Next()
  local left = gift and OnlineGifts.SecondsTo(gift) or 0
  local function show(seconds) label:SetText(("再玩 %02d:%02d 即可领取下一份"):format(seconds // 60, seconds % 60)) end
  Tweens.Kill(label.gameObject)
  label.gameObject:SetActive(not gift or left > 0)
  self.m_comps.claim_btn.gameObject:SetActive(gift ~= nil and left == 0)
  if not gift then return label:SetText "今日奖励已全部领取，明天再来！" end
  if left == 0 then return end
  show(left)
  Tweens.Integer(left, 0, left, show):SetEase(Ease.Linear):SetTarget(label.gameObject):OnComplete(function() self:CountDown() end)
end

return Panel
