-- The screen bombs stand in their rooms' pay tables, and come there in turn. Whoever is cut off or leaves between the catch
-- and the blast is paid for the blast all the same.
local steps, room = require "steps", require "room"

local BET, BLAST = 500, 300 -- the blast pays so many bets
local HOMES = { { 6, 29, "深海水雷" }, { 28, 529, "震天雷" } }

Settings.Set("start_gun_bet", tostring(BET))
Settings.Set("start_gold", "1000000")
steps.guest()
local me = ZQ_GlobalData.m_iUserId

local function lookUp(bomb, name)
  steps.menu "fish_table_btn"
  drive.wait(0.8)
  steps.picture("bomb_table_" .. bomb)
  local isListed = false
  for _, tab in ipairs { "bossFish_tab", "boss2Fish_tab" } do
    for _, cell in ipairs(drive.find(tab):Children()) do
      local label = cell:FindDeep "Name"
      isListed = isListed or label and label:GetComponent("UILabel"):Text() == name
    end
  end
  assert(isListed, "the pay table doesn't know the " .. name)
  drive.press "cancel_btn"
  drive.wait(0.5)
end

for i, home in ipairs(HOMES) do
  local roomType, bomb, name = table.unpack(home)
  steps.enter_room(roomType)
  local comes = false
  for _, boss in ipairs(server.bosses(me)) do comes = comes or boss == bomb end
  assert(comes, "no turn brings the " .. name)
  lookUp(bomb, name)
  room.shoot(bomb, "least")
  drive.await(room.shotsHaveEnded)
  drive.wait(0.5) -- the last bullet's net may still catch something
  local gold = server.ledger(me).gold
  assert(server.shows(me) == 1, "it has gone off already")
  if i == 1 then steps.cutOff() else steps.leave_room() end
  local paid = server.ledger(me).gold - gold
  assert(paid == BLAST * BET, ("the blast has paid %d"):format(paid))
end
