-- A newcomer harvests and feeds in the aquarium, stays until a pet is ripe, and comes back the next day to a server that
-- has been restarted. Model, counters and ledger agree after every step.
local steps = require "steps"
local aquarium = require "aquarium"

local WHO = "keeper01"
local GUN_BET_OF_THE_SMALL_GAMES = 100
local GUPPY, BLUE_TANG, GOLDFISH, PUFFER, MOONSTONE = 151, 154, 156, 158, 433

steps.register(WHO, "secret99")
steps.backToLogin()
server.set_gun_bet(WHO, GUN_BET_OF_THE_SMALL_GAMES)
steps.login(WHO, "secret99")
steps.enter_game "FishPet"
assert(SoundManager.GetInstance():GetPlayingMusicName() == "FP_bgm_1", "the aquarium has no music")
assert(aquarium.count(aquarium.RIPE) == 2, "a newcomer has two ripe pets")
aquarium.agree(WHO)

drive.press "harvest_btn"
drive.wait(1)
steps.picture "aquarium_first_harvest"
local kept = aquarium.agree(WHO)
assert(kept.level == 2 and kept.props[MOONSTONE] == 1, "the first two harvests give a level and a moonstone")
steps.leave_game()

server.aquarium_stock(WHO, GUPPY, BLUE_TANG, GOLDFISH, PUFFER)
steps.enter_game "FishPet"
local before = aquarium.agree(WHO).money
aquarium.feedAll()
assert(aquarium.agree(WHO).money == before - 100, "fourteen pellets take a second bag")
steps.picture "aquarium_fed"

drive.await(function() return aquarium.count(aquarium.RIPE) == 1 end, 120)
drive.press "harvest_btn"
assert(aquarium.agree(WHO).pets[3].iHarvestTime == 1, "the server didn't take the guppy's harvest")
steps.leave_game()

server.stop()
server.next_day()
server.start()
steps.enter_game "FishPet"
assert(aquarium.count(aquarium.RIPE) == 5, "the pets didn't ripen overnight")
before = aquarium.agree(WHO).money
server.delay(0.4)
drive.press "harvest_btn"
kept = aquarium.agree(WHO)
assert(kept.money > before and kept.level == 3, "five harvests give money and the third level")
assert(kept.pets[1].iFishGrowPeriod == 1, "a pet grows with its second harvest")
assert(aquarium.me().m_aquariumShipTaskInfo.m_iTaskId > 0, "the third level brings no ship")
server.delay(0)
steps.leave_game()
