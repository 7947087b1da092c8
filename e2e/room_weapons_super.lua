-- The weapons and skills where the seats stand in one row: in the plane room, which is flat, and in the forest, which has depth.
local steps = require "steps"
local room = require "room"
local weapons = require "weapons"

local PASSWORD = "secret12"
local ROOMS = { { 11, awardFish = 411 }, { 13, awardFish = 622 } }

server.seed(5)
Settings.Set("start_gun_bet", "2000")
Settings.Set("start_gold", "5000000")
for _, place in ipairs(ROOMS) do
  local roomType = place[1]
  local name = "gunner" .. roomType
  local gunner = weapons.of(name, PASSWORD, roomType)
  steps.register(name, PASSWORD)
  server.recharge(name, 5000)
  server.set_gems(name, 200)
  for _, prop in ipairs { weapons.NUKE, 606, 608 } do server.grant(name, prop, 1) end
  room.arm(name, weapons.WINGS)
  server.set_storm_energy(name, 100000000)

  gunner.enterWith(weapons.LIGHTNING_GUN)
  gunner.throwWarhead({ 606, 6 }, place.awardFish)
  gunner.throwWarhead({ 608, 8 }, place.awardFish)
  gunner.throwNuke()
  gunner.fireSkill(room.LIGHTNING, "lightning")
  gunner.unleashStorm()
  gunner.fireInFury()
  steps.leave_room()

  gunner.enterWith(weapons.LASER_GUN)
  gunner.fireSkill(room.LASER, "laser")
  steps.leave_room()
  steps.backToLogin()
end
