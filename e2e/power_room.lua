-- Plays the last of its energy away at ever lower bets, is offered the exchange, turns a treasure map into energy, and
-- plays on.
local steps = require "steps"
local room = require "room"

local PARTY, ENERGY, TREASURE_MAP, LENT_GUN, EEL_GUN = 15, 2, 604, 501, 1301
local PANEL = "ZQ_PowerExchangePanel"

local function fire(seconds)
  drive.pointer(640, 300, true)
  drive.wait(seconds)
  drive.pointer(640, 300, false)
  drive.wait(0.3)
end

server.seed(15)
Settings.Set("start_gun_bet", "1000")
steps.register("dancer1", "secret12")
local me = ZQ_GlobalData.m_iUserId
local gold = server.ledger(me).gold
server.grant(me, TREASURE_MAP, 2)
server.grant(me, ENERGY, 1234)
server.grant(me, EEL_GUN, 30)
steps.enter_room(PARTY)
drive.wait(1)

server.force_always("kills", 0)
for _ = 1, 60 do -- a press that is refused lowers the bet, and the next one fires
  if drive.shows(PANEL) then break end
  fire(0.3)
end
server.force_always("kills", nil)
room.settle(me)
assert(server.ledger(me).energy == 0, "the exchange is offered while there is energy left")

drive.wait(1)
drive.press(PANEL .. "/extend_btn")
steps.picture "exchange_list"
drive.press "trans3"
drive.press(PANEL .. "/exchange_btn")
drive.wait(0.7)
steps.picture "exchange"
room.settle(me)
assert(server.ledger(me).energy == 5000000 and server.ledger(me).props[TREASURE_MAP] == 1, "the map hasn't become energy")
drive.press(PANEL .. "/dialog/close_btn")

fire(0.3)
fire(6)
assert(GDUtil.GamePlayerNode().m_iPetBet == 1000, "the bet hasn't risen to the room's again")
room.catch(872)
assert(server.ledger(me).gold == gold, "the power room has touched the gold")

-- The room's own gun can be put on again.
for _, gun in ipairs { EEL_GUN, LENT_GUN } do
  GDUtil.GamePlayerNode():ChangeGunReq(gun)
  drive.await(function() return GDUtil.GamePlayerNode().m_equipmentWeapons[1].sPropID == gun end)
end
