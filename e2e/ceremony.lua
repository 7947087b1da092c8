-- On its tenth day an account is told of the three-day ceremony, and earns the day's gifts by firing.
local steps = require "steps"
local room = require "room"

local WHO, PASSWORD, PANEL = "feast01", "secret1", "ZQ_LbThreeDaysGiftPanel"
local STAKE, GIFT = 20000, 3000

Settings.Set("start_gun_bet", "90")
Settings.Set("start_gold", "500000")
steps.register(WHO, PASSWORD)
assert(not drive.shows(PANEL))
for _ = 1, 9 do server.next_day() end
steps.backToLogin()
steps.login(WHO, PASSWORD)
drive.await(function() return drive.shows(PANEL) end)
drive.wait(0.5)
steps.picture "ceremony"
drive.press(PANEL .. "/dialog/play_btn")
drive.wait(0.5)
assert(not drive.shows(PANEL))

steps.enter_room(5)
drive.wait(1)
drive.pointer(640, 300, true)
drive.await(function() return server.ledger(WHO).ceremony_stake >= STAKE end, 200)
drive.pointer(640, 300, false)
room.settle(WHO)
steps.leave_room()

drive.press "letter_btn"
drive.wait(0.7)
steps.picture "ceremony_letter"
local gold = server.ledger(WHO).gold
drive.press "letter_1/receive_spr"
drive.await(function() return drive.shows "ZQ_NewGetAwardPanel" end)
assert(server.ledger(WHO).gold == gold + GIFT, "the first letter doesn't bring the day's gold")
