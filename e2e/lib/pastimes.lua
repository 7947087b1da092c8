-- One round of each card and puzzle game, from the lobby and back, by the plainest choices.
local holdem = require "holdem"
local steps = require "steps"

local pastimes = {}

-- The host plays the hand to its end.
function pastimes.KXDDZ()
  local WAITING, BIDDING = 0, 1
  steps.enter_game "KXDDZ"
  drive.press "startBtn"
  drive.await(function() return GDUtil.tableItem().iGameState == BIDDING end, 30)
  while GDUtil.tableItem().iGameState <= BIDDING do
    if drive.shows "zeroBtn" then drive.press "zeroBtn" end
    drive.wait(0.3)
  end
  drive.press "host_btn"
  drive.wait(10)
  steps.picture "doudizhu"
  drive.await(function() return drive.shows "heidi" end, 240)
  drive.await(function() return GDUtil.tableItem().iGameState == WAITING end)
  drive.press "heidi"
  drive.wait(1)
  steps.leave_game()
end

function pastimes.DZPK()
  holdem.join(ZQ_GlobalData.m_iUserId)
  for _, button in ipairs { "WgtPointBet/Btn1", "WgtFirstBet/PassBtn", "WgtSecondBet/PassBtn", "OneBtn" } do holdem.press(button) end
  steps.picture "holdem"
  holdem.await "WgtResultAlter/BtnContinue"
  holdem.continue()
  holdem.await "WgtPointBet/Btn1"
  steps.leave_game()
end

-- Takes a card of the gem game's treasure box as soon as it is open.
function pastimes.drawFromTreasureBox()
  drive.await(function() return drive.shows "clock" end, 25)
  drive.press "baohe_card2"
  drive.await(function() return drive.shows "btn_continue" end)
  steps.picture "gems_box"
  drive.press "btn_continue"
end

-- Whoever has passed the last level must open it, at once or at the next visit. The first level follows behind a curtain.
local function openOwedTreasureBox()
  drive.wait(1)
  if not drive.shows "btn_pass_all" then return end
  drive.press "btn_pass_all"
  pastimes.drawFromTreasureBox()
  drive.wait(1)
  drive.await(function() return not drive.shows "LHDB_AnimChangeLV" end, 20)
end

function pastimes.LHDB()
  steps.enter_game "LHDB"
  local miner = LHDB_GamePlayerNode.GetInstance()
  openOwedTreasureBox()
  drive.press "btn_start"
  drive.wait(1)
  steps.picture "gems"
  drive.await(function() return not miner.m_bPlaying end, 90)
  openOwedTreasureBox()
  steps.leave_game()
end

return pastimes
