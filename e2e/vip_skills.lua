-- What the VIP levels unlock in a room. The levels rise by purchases at the table, and each skill is refused before its
-- level, with a way to the VIP panel, and works as soon as the level is reached.

local room = require "room"
local steps = require "steps"

local WHO, PASSWORD = "viper01", "secret1"
local POINTS, NUKE_CARD = -1, 368
local FURY, SPLIT, NUKE = 3, 4, room.NUKE
local GUNS_OF_LEVELS = { 1101, 1102, 1103, 1104, 1105, 1201 }
local CLOSE_VIP = "ZQ_VipPanel/root/dialog/close_btn"

local function me() return GDUtil.GamePlayerNode() end
local function ledger() return server.ledger(WHO) end

local function expectRefusal(slot, text)
  room.pressSlot(slot)
  steps.awaitAlert(text)
  steps.picture("vip_refusal_" .. slot)
  drive.press "ZQ_AlertPanel/alert_confirm_btn"
  drive.await(function() return drive.shows "ZQ_VipPanel" end)
  drive.wait(0.5)
  drive.press(CLOSE_VIP)
  drive.wait(0.5)
end

-- Buys gold, and watches the count-up to the new level.
local function riseTo(level, package)
  ZQ_QuibPointPanel.GetInstance():Display(package)
  drive.wait(0.5)
  drive.press "confirm_button"
  steps.takeAward()
  local panel = drive.await(function() return drive.shows "ZQ_VipPanel" and ZQ_VipPanel.GetInstance() end)
  drive.await(function() return panel.m_iInfullNumShow == panel.m_iTotalInfullNum and not panel.bIsUnlock end, 90)
  drive.wait(1)
  steps.picture("vip_level_" .. level)
  drive.press(CLOSE_VIP)
  drive.wait(1)
  assert(ledger().vip == level and me().m_iVipLev == level, "the level isn't " .. level)
  for reached = 1, level do assert(ledger().weapons[GUNS_OF_LEVELS[reached]] == 0, "a level's gun is missing") end
end

-- Uses a skill for gems, and waits until its time is up.
local function use(slot, isActive)
  local gems = ledger().gems
  room.useCard(slot)
  drive.await(isActive)
  assert(ledger().gems < gems, "the skill cost nothing")
  drive.pointer(640, 250, true)
  drive.wait(1.5)
  steps.picture("vip_skill_" .. slot .. "_" .. me().m_iVipLev)
  drive.pointer(640, 250, false)
  drive.await(function() return not isActive() end, 60)
  room.settle(WHO)
end

-- The nuke and the warheads share a button, behind which they hide or the other skills.
local function showWarheads(show)
  if drive.shows("prop_btn_" .. NUKE) ~= show then drive.press "nuclear_spr" end
  drive.wait(0.6)
end

local function fireAutomatically()
  drive.press "auto_btn"
  drive.wait(0.6)
end

server.seed(2)
steps.register(WHO, PASSWORD)
server.set_gun_bet(WHO, 1000)
server.set_gems(WHO, 5000)
server.set_gold(WHO, 10000000)
server.grant(WHO, POINTS, 300000)
server.grant(WHO, NUKE_CARD, 1)
server.next_day() -- on its first day an account may fire automatically
steps.backToLogin()
steps.login(WHO, PASSWORD)
steps.enter_room(5)
drive.wait(6)

expectRefusal(FURY, "VIP2")
expectRefusal(SPLIT, "VIP4")
fireAutomatically()
drive.await(function() return drive.shows "ZQ_AristocraticGiftPanel" end)
drive.press "ZQ_AristocraticGiftPanel/root/btn_close"
drive.wait(0.6)

riseTo(2, 515)
use(FURY, function() return me():bUsingViolent() end)
fireAutomatically()
drive.await(function() return me().m_iCurExistsShot > 0 end)
fireAutomatically()
room.settle(WHO)

showWarheads(true)
expectRefusal(NUKE, "VIP3")

riseTo(3, 513)
showWarheads(true)
room.pressSlot(NUKE)
drive.wait(1)
drive.pointer(700, 380, true)
drive.pointer(700, 380, false)
drive.await(function() return (ledger().props[NUKE_CARD] or 0) == 0 end)
drive.await(function() return not me().m_bSupport end)
room.settle(WHO)
showWarheads(false)

riseTo(4, 515)
use(SPLIT, function() return me():bContainVIPSkillStatus() end)
riseTo(5, 516)
riseTo(6, 513)
use(room.LOCK, function() return me():bLockSpeedSlow() end)
steps.leave_room()
