-- The gifts of the three-day ceremony, and what it takes to earn today's.
local Panel = class("ZQ_LbThreeDaysGiftPanel", LuaPanel)
Panel.m_compsDes = "close_btn@UIButton, play_btn@UIButton, goal_lab@UILabel"

local SLOTS = 3

function Panel:Init()
  self:OnClick("close_btn", self.Close)
  self:OnClick("play_btn", self.Close)
end

function Panel:Open(done)
  self.done = done
  self:ShowDays()
  local stake = ZQ_GlobalData.threeDayCeremonyRewardDef.iTotalBet * ZQ_GlobalData.CLIENT_BET
  self.m_comps.goal_lab:SetText(("今日开炮花满 %s 金币，礼物立即用邮件寄出"):format(GlobalMethod.GetGoldNumString(stake, ",")))
  self:Show()
  SoundManager.GetInstance():PlayAudioItem "ceremony_opens"
end

function Panel:Close()
  local done = self.done
  if not done then return end
  self.done = nil
  LuaPanel.Close(self)
  done(true)
end

function Panel:ShowDays()
  local gifts, shown = ZQ_GlobalData.lisThreeDayCeremonyRewardPropDef, 0
  for day, content in ipairs(ZQ_GlobalData.lisThreeDayCeremonyRewardOneDayDef) do
    local card = self.gameObject:FindDeep("day_" .. day)
    card:Find("today"):SetActive(day == ZQ_GlobalData.threeDayCeremonyDay + 1)
    card:Find("past"):SetActive(day <= ZQ_GlobalData.threeDayCeremonyDay)
    for slot = 1, SLOTS do
      local gift = slot <= content.iNum and gifts[shown + slot]
      local cell = card:Find("gifts/gift_" .. slot)
      cell:SetActive(gift and true or false)
      if gift then
        cell:Find("icon"):GetComponent("UISprite"):SetSpriteName("prop_" .. gift.iPropId)
        cell:Find("count"):GetComponent("UILabel"):SetText(ZQ_PropManage.getItemNumText(gift.iPropId, gift.iPropNum, false, true, true))
      end
    end
    card:Find("gifts"):GetComponent("UIGrid"):Reposition()
    shown = shown + content.iNum
  end
end

return Panel
