-- The ghost king deals his cards. Each of his prizes is paid, and so is what further rounds add to it or cost.
local steps = require "steps"
local room = require "room"
local game = require "games.1604"

local TRENCH, KING = 6, 1604
local COMPANION = "gambler"

-- What the server may deal: the places of kind, line, card and bet in their tables, and the multiple of all that.
local FORTUNE, MISFORTUNE = { places = { 0, 1, 0, 0 }, multiple = 9000 }, { places = { 3, 4, 2, 4 }, multiple = 60 }

local function cards() return ZQ_UIMediator.Instance():GhostKingPanel() end

-- Wins a great prize, buys a round for each of the deals, and lets the next offer run out.
local function playOn(...)
  local places, won = {}, 0
  for _, deal in ipairs { ... } do
    table.move(deal.places, 1, #deal.places, #places + 1, places)
    won = won + deal.multiple
  end
  server.force("ghost_cards", table.unpack(places))
  game.purchases = select("#", ...)
  room.catch(KING, "greatest")
  local cost = select("#", ...) * cards().mCurPlayExtraRoundNeedBet
  assert(cards().totalBet - cards().m_iTotalBetBeforeBet == won - cost, "the bought rounds came to something else")
end

-- Answers take so long that the player is warned, and presses again. One round is played, and the other only booked.
local function buyTwiceOnASlowLine()
  local play = game.play
  function game.play()
    local offer = ("item%d/cdNode"):format(cards().curRoundIndex)
    if not drive.shows(offer) then return end
    game.play, game.purchases = play, 0
    drive.wait(1)
    server.delay(8)
    drive.press(offer)
    steps.dismissAlert()
    drive.await(function() return not drive.shows "ZQ_AlertPanel" end)
    drive.press(offer)
    drive.wait(9)
    server.delay(0)
  end
  playOn(MISFORTUNE)
end

Settings.Set("start_gun_bet", "500")
Settings.Set("start_gold", "1000000")
steps.guest()
steps.enter_room(TRENCH)
server.seat(COMPANION, TRENCH)
server.let_play(COMPANION, false)

room.catch(KING, "least")
playOn()
playOn(FORTUNE, MISFORTUNE)
playOn(MISFORTUNE)
buyTwiceOnASlowLine()
room.catch(KING, "any", COMPANION)
steps.leave_room()
