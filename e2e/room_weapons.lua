-- The warheads, the nuke, the lightning, the laser and the storm: first the player's own, then those of a stand-in, who
-- also uses fury and the split gun.
local steps = require "steps"
local room = require "room"
local weapons = require "weapons"

local NAME, PASSWORD, COMPANION, ROOM = "gunner01", "secret12", "captain1", 5
local AWARD_FISH = 49
local gunner = weapons.of(NAME, PASSWORD, ROOM)

server.seed(3)
steps.register(NAME, PASSWORD)
server.recharge(NAME, 5000)
server.set_gun_bet(NAME, 300)
server.set_gems(NAME, 200)
server.grant(NAME, weapons.NUKE, 1)
for _, warhead in ipairs(weapons.WARHEADS) do server.grant(NAME, warhead[1], 1) end
room.arm(NAME, weapons.WINGS)
server.set_storm_energy(NAME, 1000000)
gunner.enterWith(weapons.LIGHTNING_GUN)

for _, warhead in ipairs(weapons.WARHEADS) do gunner.throwWarhead(warhead, AWARD_FISH) end
gunner.throwNuke()
gunner.fireSkill(room.LIGHTNING, "lightning")
gunner.unleashStorm()
steps.leave_room()

gunner.enterWith(weapons.LASER_GUN)
gunner.fireSkill(room.LASER, "laser")
gunner.slowFish()

-- A stand-in's round of play has a skill, a storm, a throw, and then fury and the split gun.
local BRONZE_WARHEAD = 606
local function hasThrown() return (server.ledger(COMPANION).props[BRONZE_WARHEAD] or 0) == 0 end

local function companion()
  for seat = 0, 3 do
    local player = GDUtil.GameTableItem():PlayerAt(seat)
    if player and player.m_iUserID == server.ledger(COMPANION).id then return player end
  end
end

server.seat(COMPANION, ROOM)
drive.wait(1)
room.arm(COMPANION, weapons.WINGS)
server.recharge(COMPANION, 5000)
for _, gun in ipairs { weapons.LIGHTNING_GUN, weapons.LASER_GUN } do
  server.unseat(COMPANION)
  room.arm(COMPANION, gun)
  server.set_gems(COMPANION, 100)
  server.set_storm_energy(COMPANION, 1000000)
  server.grant(COMPANION, BRONZE_WARHEAD, 1)
  drive.wait(1)
  server.seat(COMPANION, ROOM)
  drive.wait(6)
  steps.picture("companion_" .. gun)
  drive.await(function() return drive.shows "part1/Num" end, 25)
  drive.await(hasThrown, 25)
  drive.key "Space" -- an idle player is sent away
  drive.await(function() return companion():bUsingAllSkill() end, 25)
  drive.wait(3)
  steps.picture("companion_fury_" .. gun)
  server.let_play(COMPANION, false)
  room.settle(COMPANION)
  drive.key "Space"
end
room.settle(NAME)
steps.leave_room()
