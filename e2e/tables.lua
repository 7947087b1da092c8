-- Chooses a table in each super and power room, by the button on its tile.
local steps = require "steps"
local choosers = require "choosers"

local TABLE, ENERGY = 5, 2
local SUPER, POWER = "ZQ_LbStartPanel_H5/room_2", "ZQ_LbStartPanel_H5/room_4"
local ROOMS = { { 19, SUPER, "room_19/part_static/sdxz2_btn" }, { 11, SUPER, "room_11/part_static/sdxz2_btn" },
  { 13, SUPER, "room_13/part_static/sdxz2_btn" }, { 14, SUPER, "room_14/part_static/sdxz2_btn" },
  { 15, POWER, "patry_btn" }, { 17, POWER, "energy_17_btn" } }
local LIST_IS_OLD_AFTER = 601

local function openTables(room)
  local _, mode, button = table.unpack(room)
  choosers.close()
  drive.press(mode)
  drive.wait(1.2) -- the tiles slide in
  drive.press(button)
  drive.await(function() return drive.shows "ZQ_LbChooseRoomPanel" end)
  drive.wait(0.5)
end

Settings.Set("start_gun_bet", "2000")
Settings.Set("start_gold", "5000000")
steps.register("sitter01", "secret12")
server.grant(ZQ_GlobalData.m_iUserId, ENERGY, 5000000)

-- Once it is closed, the chooser stays so, whatever is still under way.
openTables(ROOMS[2])
server.delay(2)
drive.wait(5)
drive.press "ZQ_LbChooseRoomPanel/dialog/close_btn"
drive.wait(5)
assert(not drive.shows "ZQ_LbChooseRoomPanel")
server.delay(0)

-- It opens on the room that is pressed, also when the list of servers must be fetched again.
drive.wait(LIST_IS_OLD_AFTER)
for _, room in ipairs(ROOMS) do
  openTables(room)
  steps.picture("tables_" .. room[1])
  local lobby = drive.find "ZQ_LbChooseRoomPanel"
  drive.press("table_" .. TABLE)
  steps.awaitSeat(room[1], lobby)
  assert(ZQ_GlobalData.g_iChooseTableNum == TABLE)
  drive.wait(1)
  steps.leave_room()
end
