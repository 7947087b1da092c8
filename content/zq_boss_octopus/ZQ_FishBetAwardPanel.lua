-- Shows the multiple that a bonus game has won, and then lets that game go on to its payment.
local BetAward = class("ZQ_FishBetAwardPanel", LuaPanel)
BetAward.m_compsDes = "bet_lab@UILabel"

local ROLL_SECONDS, SHOWN_SECONDS = 1.1, 2.6

function BetAward:ShowBetAward(total, finished)
  local label = self.m_comps.bet_lab
  SoundManager.GetInstance():PlayAudioItem "sound_ui_octopus_award"
  Tweens.Integer(0, total, ROLL_SECONDS, function(shown) label:SetText(tostring(shown)) end):SetTarget(self.gameObject)
  Tweens.Delay(SHOWN_SECONDS, function()
    self:Hide()
    finished()
  end):SetTarget(self.gameObject)
end

return BetAward
