-- The award-fish lottery in a room, by the presses that a player makes.
local steps = require "steps"

local lott = {}

local CARDS = "ZQ_ChooseLottPanel"

function lott.open()
  drive.await(function() return not ZQ_UIMediator.Instance():CheckPanel() end, 60)
  if not ZQ_UIMediator.Instance():AwardPoolPanel().m_bCurExtend then drive.press "awardRoot/control" end
  drive.wait(0.4)
  drive.press "awardRoot/contain"
  drive.wait(0.5)
end

-- Turns the cards, picks that one, and returns when the prize has arrived.
function lott.pick(card, picture)
  drive.await(function() return drive.shows "pai_all" end)
  if picture then steps.picture "lottery_dealt" end
  drive.press(CARDS .. "/confirm_btn")
  drive.wait(1.6)
  if picture then steps.picture "lottery_shuffle" end
  drive.wait(1.2)
  if picture then steps.picture "lottery_pick" end
  drive.press("pai_" .. card .. "/pai")
  drive.wait(1)
  if picture then steps.picture "lottery_won" end
  drive.press(CARDS .. "/confirm_btn")
  steps.takeAward()
end

return lott
