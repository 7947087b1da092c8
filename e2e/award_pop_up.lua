-- The award pop-up in the lobby and in a room: it shows what was granted, and credits nothing a second time.

local room = require "room"
local steps = require "steps"

local WHO, GOLD, GEMS, LOCK_CARD = "award01", 0, 1, 310

steps.register(WHO, "secret1")

-- As a reply's handler does: the model first, then the pop-up.
server.grant(WHO, GEMS, 30)
GDUtil.LobbyPlayerNode():Grant(GEMS, 30)
ZQ_LbMainMediator.Instance():GetExchangeAward(GEMS, 30)
steps.takeAward "award_in_lobby"
drive.await(function() return steps.number "gem_num_lab" == server.ledger(WHO).gems end)

steps.enter_room(5)
drive.wait(2)
local seat = GDUtil.GamePlayerNode()
server.grant(WHO, GOLD, 8000)
server.grant(WHO, LOCK_CARD, 3)
seat:AddGold(8000)
ZQ_UIMediator.Instance():GetAwardPanel():Display { awardId = { GOLD, LOCK_CARD }, awardNum = { 8000, 3 } }
steps.takeAward "award_in_room"
drive.wait(8)
assert(not room.differenceFromLedger(WHO), room.differenceFromLedger(WHO))
assert(seat:GetPropNum(LOCK_CARD) == server.ledger(WHO).props[LOCK_CARD], "the cards differ from the ledger")
