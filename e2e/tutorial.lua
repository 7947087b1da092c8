-- A new account plays the whole tutorial by presses, and comes to the newcomers' room with its own gold and the award.
local lessons = require "lessons"
local steps = require "steps"
local room = require "room"

Settings.Set("start_with_tutorial", "1")
steps.toLoginScreen()
drive.press "guest_btn"
lessons.take()
local me = ZQ_GlobalData.m_iUserId
local account = server.ledger(me)
assert(account.gold == 1623 and account.props[309] == 10 and account.props[310] == 10, "the promise isn't kept")
room.settle(me)
steps.leave_room()
drive.wait(2)
assert(drive.scene() == "ZQ_Lobby")
steps.backToLogin()
steps.guest()
assert(drive.scene() == "ZQ_Lobby", "the tutorial has come a second time")
