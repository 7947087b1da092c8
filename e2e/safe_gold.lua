-- A player whose gold is all in the safe box starts a game: the box opens, and the withdrawal leads into a room.

local steps = require "steps"

local NAME, PASSWORD, SECOND = "saver01", "secret11", "apple22"

server.seed(7)
steps.register(NAME, PASSWORD)
require("lobby").leave()
server.recharge(NAME, 6000)
server.set_second_password(NAME, SECOND)
steps.login(NAME, PASSWORD)

local function enterPassword()
  drive.await(function() return drive.shows "ZQ_LbPresentPwdPanel" end)
  drive.wait(0.4)
  drive.type("pwd_input", SECOND)
  drive.press "enter_pwd/confirm_btn"
  drive.await(function() return drive.shows "ZQ_LbSafePanel" end)
  drive.wait(0.5)
end

local function move(button, amount)
  drive.press(button)
  drive.wait(0.3)
  drive.type("input_bg", tostring(amount))
  drive.press "ok_btn"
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
