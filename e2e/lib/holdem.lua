-- Playing Hold'em by presses, for the account that `holdem.join` or `holdem.sit` was given.
local steps = require "steps"

local holdem = {}

local OWN = 2 -- the own position, as Lua counts
local CONTINUE = "WgtResultAlter/BtnContinue"
local name

local function game() return DZPK_GameController.GetInstance() end
function holdem.ledger() return server.ledger(name) end

-- From the lobby, as the account that is logged in.
function holdem.join(account)
  name = account
  steps.enter_game("DZPK")
end

function holdem.sit(account)
  steps.register(account, "secret12")
  holdem.join(account)
end

function holdem.await(widget) drive.await(function() return drive.shows(widget) end, 60) end

-- Waits for the button, and for the server to have heard of the press. Who joins late may see the time to bet end first.
function holdem.press(button, picture)
  repeat
    holdem.await(button)
    drive.wait(0.4)
  until drive.shows(button)
  if picture then steps.picture(picture) end
  drive.press(button)
  drive.wait(0.1)
end

-- The head shows what the ledger has, and the model that and the stake.
function holdem.expectAgreement()
  local ledger = holdem.ledger()
  assert(game().m_arrAvatarPanel[OWN].m_iMoney == ledger.gold, "the screen's gold isn't the ledger's")
  assert(game().m_arrPlayerInfo[OWN].iMoney == ledger.gold + ledger.holdem_stake, "the model's gold isn't the ledger's")
end

-- Presses a bet's button, and checks what it has put on the table in all.
function holdem.bet(button, stake, picture)
  holdem.press(button, picture)
  assert(holdem.ledger().holdem_stake == stake, "the server has taken another stake")
  holdem.expectAgreement()
end

-- The result panel must account for all that the ledger has gained or lost since it held `before`.
function holdem.awaitResult(before)
  holdem.await(CONTINUE)
  local panel = DZPK_GameUIMediator.GetInstnace().m_resultPanel
  assert(holdem.ledger().holdem_stake == 0, "the hand isn't settled")
  assert(before + panel.m_iWinMoney + panel.m_iCaiJinWin == holdem.ledger().gold, "the result isn't what was booked")
  holdem.expectAgreement()
  return panel
end

function holdem.continue() holdem.press(CONTINUE) end

return holdem
