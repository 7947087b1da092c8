-- A player whose gold is all in the safe box starts a game: the box opens, and the withdrawal leads into a room.

local steps = require "steps"

local NAME, PASSWORD, SECOND = "saver01", "secret11", "apple22"

server.seed(7)
steps.register(NAME, PASSWORD)
require("lobby").leave()
server.recharge(NAME, 6000)
server.set_second_password(NAME, SECOND)
steps.login(NAME, PASSWORD)

-- Each form has the keyboard when it opens, and Enter confirms it.
local function enter(text)
  drive.wait(0.5)
  Input.FeedText(text)
  drive.wait(0)
  drive.key "Enter"
end

local function enterPassword()
  drive.await(function() return drive.shows "ZQ_LbPresentPwdPanel" end)
  enter(SECOND)
  assert(drive.find("pwd_input/Label"):GetComponent("UILabel"):Text() == ("*"):rep(#SECOND))
  drive.await(function() return drive.shows "ZQ_LbSafePanel" end)
  drive.wait(0.5)
end

local function move(button, amount)
  drive.press(button)
  enter(tostring(amount))
end

drive.press "player_spr"
drive.wait(0.5)
drive.press "btn_bxx"
enterPassword()
local gold = steps.number "money_num_lab"
move("in_btn", gold)
drive.await(function() return steps.number "money_num_lab" == 0 end)
assert(server.ledger(NAME).gold == 0)
drive.wait(1)
drive.press "ZQ_LbSafePanel/dialog/close_btn"
drive.wait(0.5)

drive.press "start_btn"
steps.dismissAlert "是否现在从保险箱取出"
drive.await(function() return drive.shows "ZQ_LbSafePanel" end)
drive.wait(0.5)
steps.picture "safe_before_start"
move("out_btn", gold)
drive.await(function() return drive.scene() ~= "ZQ_Lobby" end, 60)
drive.await(function() return ZQ_GlobalData.canChangeScence == 1 end, 60)
assert(server.ledger(NAME).gold == gold / ZQ_GlobalData.CLIENT_BET)
