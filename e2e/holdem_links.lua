-- Cuts the link in every round of a Hold'em hand, in its deal and in its showdown, and leaves in the middle of another.
local holdem = require "holdem"
local steps = require "steps"

local CHIP = "WgtPointBet/Btn2"

local function cut()
  server.cut()
  drive.wait(1.2)
end

-- The question must come back as it was.
local function cutAndAnswer(button, stake)
  holdem.await(button)
  cut()
  holdem.bet(button, stake)
end

server.seed(5)
holdem.sit("shark002")

local before = holdem.ledger().gold
holdem.await(CHIP)
cut()
drive.wait(1.5) -- the round opens with its banner again
holdem.bet(CHIP, 400)
cut()
holdem.expectAgreement()
drive.await(function() return #DZPK_AniFlyCard.GetInstance().m_lstFlyCard > 0 end)
cut()
cutAndAnswer("WgtFirstBet/PassBtn", 400)
cutAndAnswer("WgtSecondBet/PassBtn", 400)
cutAndAnswer("OneBtn", 600)

-- The result is shown to its end, and the next hand waits for it to be closed.
local table = holdem.ledger().holdem_table
holdem.await("CardTypeEffect")
cut()
holdem.awaitResult(before)
cut()
drive.wait(6)
assert(drive.shows("WgtResultAlter") and not drive.shows("WgtBet"))
assert(holdem.ledger().holdem_table == table, "a lost link has led to another table")
holdem.continue()

-- The lobby leads a player with a stake on the table straight back to it.
before = holdem.ledger().gold
holdem.bet(CHIP, 400)
holdem.await("FourBtn")
steps.backToLogin()
steps.sendLogin("shark002", "secret12")
drive.await(function() return drive.scene() == "DZPK" end, 20)
holdem.bet("FourBtn", 1200)
holdem.awaitResult(before)
holdem.continue()

-- A server that stops gives the player who is still there his stake back.
before = holdem.ledger().gold
holdem.bet(CHIP, 400)
server.stop()
drive.wait(1.5)
server.start()
drive.await(function() return holdem.ledger().holdem_table ~= 0 end)
holdem.await(CHIP)
assert(holdem.ledger().gold == before)
holdem.expectAgreement()
drive.take_errors() -- of the links that were refused meanwhile
