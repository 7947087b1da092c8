-- Plays Hold'em among stand-ins: a hand watched, each raise, a hand given up, a change of tables, and the windows of the menu.
local holdem = require "holdem"
local steps = require "steps"

local CHIP_100, CHIP_500, CHIP_5000 = "WgtPointBet/Btn1", "WgtPointBet/Btn3", "WgtPointBet/Btn5"
local FIRST_PASS, SECOND_PASS = "WgtFirstBet/PassBtn", "WgtSecondBet/PassBtn"
local GAVE_UP = 4

-- Each move is a button and the stake after it.
local function play(moves, pictures)
  local before = holdem.ledger().gold
  for round, move in ipairs(moves) do holdem.bet(move[1], move[2], pictures and "holdem_round_" .. round) end
  if pictures then
    holdem.await("CardTypeEffect")
    drive.wait(0.9)
    steps.picture("holdem_showdown")
  end
  return holdem.awaitResult(before)
end

server.seed(3)
server.force("holdem_company", 3) -- as full as a table opens
holdem.sit("shark001")

holdem.bet("BtnLook", 0)
server.announce("今晚庄家手气不佳")
drive.await(function() return drive.shows("LabContent") and drive.text("LabContent") == "今晚庄家手气不佳" end, 20)
holdem.await("CardTypeEffect")
holdem.await(CHIP_100)
assert(holdem.ledger().holdem_hands == 0 and not drive.shows("WgtResultAlter"))

play({ { CHIP_500, 1000 }, { FIRST_PASS, 1000 }, { SECOND_PASS, 1000 }, { "OneBtn", 1500 } }, true)
holdem.press("WgtResultAlter/BtnDetail")
holdem.press("WgtResult/BtnContinue", "holdem_result")

play { { CHIP_5000, 10000 }, { "FourBtn", 30000 } } -- and goes on when the countdown ends
play { { CHIP_100, 200 }, { "ThreeBtn", 500 } }
local left = holdem.ledger().holdem_table
holdem.press("WgtResultAlter/BtnAlter")

play { { CHIP_100, 200 }, { FIRST_PASS, 200 }, { "TwoBtn", 400 } }
assert(holdem.ledger().holdem_table ~= left, "the table is the same")
holdem.continue()
local result = play { { CHIP_500, 1000 }, { FIRST_PASS, 1000 }, { SECOND_PASS, 1000 }, { "GiveupBtn", 1000 } }
assert(result.m_iWinResut == GAVE_UP and holdem.ledger().holdem_hands == 5)
holdem.continue()

-- The windows of the menu, over a table that waits for a bet.
holdem.await(CHIP_100)
drive.press("BtnSet")
for _, window in ipairs { { "BtnMusic", "DZPK_MusicSetPanel_prefab" }, { "BtnHelp", "DZPK_GameRulePanel_prefab" } } do
  drive.wait(0.6)
  drive.press("MenuObj/" .. window[1])
  drive.wait(0.6)
  steps.picture("holdem_" .. window[1])
  drive.press(window[2] .. "/BtnClose")
end
drive.wait(0.6)
drive.press "MenuObj/BtnRule"
drive.wait(0.6)
assert(drive.shows "HelpTex")
drive.key "Back"
assert(not drive.shows "HelpTex" and drive.shows "MenuObj", "Escape doesn't close the chart of the hands")
drive.press("BtnSet")
drive.wait(0.6)
steps.leave_game()
assert(GDUtil.LobbyPlayerNode().m_iMoney.gold == holdem.ledger().gold, "the lobby's gold isn't the ledger's")
