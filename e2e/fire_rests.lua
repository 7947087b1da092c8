-- Automatic fire goes on behind a window that the player has opened, but rests while his own show covers the button that
-- stops it, and then goes on by itself.
local room = require "room"
local steps = require "steps"

local THOR = 1517

local function shotsIn(seconds)
  local before = GDUtil.GamePlayerNode().iTotalShotNum
  drive.wait(seconds)
  return GDUtil.GamePlayerNode().iTotalShotNum - before
end

Settings.Set("start_gun_bet", "500")
Settings.Set("start_gold", "1000000")
steps.guest()
steps.enter_room(11)
drive.press "auto_btn"
steps.menu "fish_table_btn"
drive.wait(1)
assert(shotsIn(2) > 0, "it stops behind the pay table")
drive.key "Back"

room.shoot(THOR, "greatest")
drive.await(function() return drive.shows "ZQ_ThorPanel" end, 30)
drive.wait(0.5)
assert(shotsIn(3) == 0, "it fires behind the board")
room.sitThroughShows()
drive.wait(5) -- the sum flies to the seat
assert(shotsIn(2) > 0, "it doesn't go on")
drive.press "auto_btn"
room.settle(ZQ_GlobalData.m_iUserId)
