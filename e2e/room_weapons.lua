-- The warheads, the nuke, the lightning, the laser and the storm: first the player's own, then those of a stand-in.
local steps = require "steps"
local room = require "room"

local NAME, PASSWORD, COMPANION, ROOM = "gunner01", "secret12", "captain1", 5
local NUKE, LIGHTNING_GUN, LASER_GUN, WINGS, AWARD_FISH = 368, 1301, 1302, 616, 49
local WARHEAD_SLOTS = { { 606, 6 }, { 607, 7 }, { 608, 8 }, { 605, 9 } }

local function held(who, prop) return server.ledger(who).props[prop] or 0 end

local arm, pressSlot = room.arm, room.pressSlot

local function pressFolded(slot)
  drive.press "nuclear_spr"
  drive.wait(0.6)
  pressSlot(slot)
end

local function awaitLanding(prop, name, flight)
  drive.wait(0.35)
  steps.picture(name .. "_thrown")
  drive.wait(flight - 0.1)
  local weapons = ZQ_GameContain.Instance().m_supportContain.m_supportContain
  assert(weapons:Child(weapons:ChildCount() - 1):ActiveSelf(), "no blast shows: " .. prop)
  steps.picture(name .. "_blast")
  drive.await(function() return not GDUtil.GamePlayerNode().m_bSupport end)
  assert(held(NAME, prop) == 0 and GDUtil.GamePlayerNode():GetPropNum(prop) == 0, "the prop wasn't used up: " .. prop)
  drive.wait(4)
  room.settle(NAME)
end

local function throwWarhead(prop, slot, flight)
  local mainId = drive.await(function() return server.spawn(NAME, AWARD_FISH) end, 60)
  local function fish() return ZQ_FishContain.m_instance:GetFishByMainIDAndType(mainId, AWARD_FISH) end
  drive.await(function() return fish() and fish():CanBeLocked() end)
  local gold = server.ledger(NAME).gold
  pressFolded(slot)
  drive.wait(1.2)
  steps.picture("warhead_choice")
  local at = ZQ_GameContain.Instance().m_fishCamera:WorldToScreenPoint(fish():GetRootNode():Position())
  drive.pointer(at.x, 720 - at.y, true)
  drive.pointer(at.x, 720 - at.y, false)
  assert(not drive.shows "count_time_spr", "the tap chose no fish")
  awaitLanding(prop, "warhead_" .. prop, flight)
  assert(server.ledger(NAME).gold >= gold + 0.9 * ZQ_PropManage.GetPropDes(prop).iExchangeRatio, "the warhead paid too little")
end

local function fireSkill(slot, name)
  pressSlot(slot)
  drive.wait(0.6)
  if drive.shows "ZQ_AlertPanel" then drive.press "ZQ_AlertPanel/alert_confirm_btn" end
  drive.await(function() return GDUtil.GamePlayerNode():GetShotSpecialType() > 0 end)
  for sweep = 1, 8 do
    drive.pointer(300 + 90 * sweep, 300, true)
    drive.wait(1)
    steps.picture(name .. "_" .. sweep % 2)
  end
  drive.pointer(640, 360, false)
  room.settle(NAME)
end

local function enterWith(gun)
  steps.backToLogin()
  arm(NAME, gun)
  steps.login(NAME, PASSWORD)
  steps.enter_room(ROOM)
  drive.wait(6)
end

server.seed(3)
steps.register(NAME, PASSWORD)
server.recharge(NAME, 5000)
server.set_gun_bet(NAME, 300)
server.set_gems(NAME, 200)
for _, prop in ipairs { NUKE, 605, 606, 607, 608 } do server.grant(NAME, prop, 1) end
arm(NAME, WINGS)
server.set_storm_energy(NAME, 1000000)
enterWith(LIGHTNING_GUN)

for _, warhead in ipairs(WARHEAD_SLOTS) do throwWarhead(warhead[1], warhead[2], warhead[1] == 608 and 1.9 or 1.2) end

pressFolded(room.NUKE)
drive.wait(1)
drive.pointer(700, 380, true)
drive.pointer(700, 380, false)
awaitLanding(NUKE, "nuke", 1.4)
if drive.shows("prop_btn_" .. room.NUKE) then drive.press "nuclear_spr" end -- the fold-out hides the skills
drive.wait(0.5)

fireSkill(room.LIGHTNING, "lightning")
drive.await(function() return GDUtil.GamePlayerNode():GetShotSpecialType() == 0 end, 30)

local gold = server.ledger(NAME).gold
pressSlot(room.STORM)
drive.wait(2.5)
steps.picture "storm"
assert(drive.text "part0/Num" == "1")
drive.wait(13)
assert(server.ledger(NAME).gold > gold, "the storm paid nothing")
room.settle(NAME)
steps.leave_room()

enterWith(LASER_GUN)
fireSkill(room.LASER, "laser")

-- A stand-in's round of play has a skill, a storm and a throw.
server.seat(COMPANION, ROOM)
drive.wait(1)
arm(COMPANION, WINGS)
for _, gun in ipairs { LIGHTNING_GUN, LASER_GUN } do
  server.unseat(COMPANION)
  arm(COMPANION, gun)
  server.set_gems(COMPANION, 100)
  server.set_storm_energy(COMPANION, 1000000)
  server.grant(COMPANION, 606, 1)
  drive.wait(1)
  server.seat(COMPANION, ROOM)
  drive.wait(6)
  steps.picture("companion_" .. gun)
  drive.await(function() return drive.shows "part1/Num" end, 25)
  drive.await(function() return held(COMPANION, 606) == 0 end, 25)
  server.let_play(COMPANION, false)
  room.settle(COMPANION)
  drive.key "Space" -- an idle player is sent away
end
room.settle(NAME)
steps.leave_room()
